/** How long the loader and the warnings take to appear and to go, in milliseconds. */
export const ANIMATION_DURATION = 250;
