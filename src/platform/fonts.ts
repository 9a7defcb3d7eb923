/** Phones find the typefaces in the build, where app.config.ts puts them. */
export function installFonts(): void {}
