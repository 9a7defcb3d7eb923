/** For showing and hiding the loader and the warnings, in milliseconds. */
export const ANIMATION_DURATION = 250;
