/** The limits of a card that can be raised, as the form names them. */
export const CARD_LIMIT_TYPE = { ATM: 'atmLimit', POS: 'posLimit' } as const;

export type CardLimitType = (typeof CARD_LIMIT_TYPE)[keyof typeof CARD_LIMIT_TYPE];
