/** Form fields of the limits that a member can raise. */
export const CARD_LIMIT_TYPE = { ATM: 'atmLimit', POS: 'posLimit' } as const;

export type CardLimitType = (typeof CARD_LIMIT_TYPE)[keyof typeof CARD_LIMIT_TYPE];
