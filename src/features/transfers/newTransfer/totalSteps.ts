/** The steps are the accounts, the details and the review. */
export const TOTAL_STEPS = 3;
