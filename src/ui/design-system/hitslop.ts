/** Extends the touch target of a 12-point icon to 44 points. */
export const hitslop = { top: 16, bottom: 16, left: 16, right: 16 };
