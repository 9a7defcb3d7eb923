import { number } from 'yup';

/** Validates an amount in cents, which must be at least 1. */
export const LOAN_AMOUNT = number().required('Required').min(1, 'Required');
