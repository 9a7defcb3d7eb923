/** Brings an icon of 12 points to the 44 that a finger needs. */
export const hitslop = { top: 16, bottom: 16, left: 16, right: 16 };
