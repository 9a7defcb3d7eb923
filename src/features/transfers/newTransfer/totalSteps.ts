/** The accounts, the details and the review. */
export const TOTAL_STEPS = 3;
