/** Limits the width on tablets, so that a name and its amount stay close together. */
export const COLUMN_WIDTH = 600;

/** Column for the content of a screen. For elements that have their own padding, such as full-width rows. */
export const COLUMN = { width: '100%', maxWidth: COLUMN_WIDTH, alignSelf: 'center' } as const;

/** `COLUMN` with padding, for elements that have none. The top padding is the same on every screen. */
export const PAGE = { ...COLUMN, paddingTop: 12, paddingHorizontal: 20 } as const;
