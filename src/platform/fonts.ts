/** Does nothing on phones, because app.config.ts embeds the fonts in the build. */
export function installFonts(): void {}
