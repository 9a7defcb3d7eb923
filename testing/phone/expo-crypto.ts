export { randomFillSync as getRandomValues, randomUUID } from 'node:crypto';
