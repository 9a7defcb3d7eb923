import { number } from 'yup';

/** Amount in cents, at least 1. */
export const LOAN_AMOUNT = number().required('Required').min(1, 'Required');
