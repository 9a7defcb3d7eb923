import { number } from 'yup';

/** Whole cents, of which there must be one at least. */
export const LOAN_AMOUNT = number().required('Required').min(1, 'Required');
