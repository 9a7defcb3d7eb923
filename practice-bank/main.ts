/*
 * Starts a bank on port 4600, or on the port given as first argument.
 */
import { startBank } from './startBank.ts';

const port = Number(process.argv[2] ?? 4600);
const { url } = await startBank({ port });
console.log(`The practice bank listens on ${url}`);
