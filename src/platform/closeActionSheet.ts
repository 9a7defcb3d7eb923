/** Elsewhere the application draws its sheets of choices itself, and they close with their provider. */
export function closeActionSheet(): void {}
