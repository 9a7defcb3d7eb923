/**
 * Fixed app version and build number, both as strings.
 */
export const nativeApplicationVersion = '1.0.0';
export const nativeBuildVersion = '42';
