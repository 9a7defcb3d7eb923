export { API, type LoanPayment } from './api';
export { useCanPayPrincipalOnly, useMinimumPayment } from './hooks';
