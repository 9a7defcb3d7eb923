/** On a tablet it keeps a name and its amount near each other. */
export const COLUMN_WIDTH = 600;

/** Where everything on a screen stands, for what has edges of its own, such as rows that fill a phone. */
export const COLUMN = { width: '100%', maxWidth: COLUMN_WIDTH, alignSelf: 'center' } as const;

/** The same for what keeps clear of the header and of the column's edges, and so begins at one height on every screen. */
export const PAGE = { ...COLUMN, paddingTop: 12, paddingHorizontal: 20 } as const;
