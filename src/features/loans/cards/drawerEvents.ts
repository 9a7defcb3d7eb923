/** What the pages of the card drawer tell whoever opened it. */
export const DrawerEvents = { choose: 'choose' } as const;
