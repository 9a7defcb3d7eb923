import { once } from 'node:events';
import { connect } from 'node:net';
import { PRACTICE_PASSWORD } from '../practice-bank/areas/members/records.ts';
import { startBank } from '../practice-bank/startBank.ts';
import { readTenant } from '../tenants/readTenant.ts';
import { startExpo } from './expo.ts';

const APP_PORT = 8081;
const APP_URL = `http://localhost:${APP_PORT}`;

/** True if a program accepts connections to the port, even if it never responds. */
async function isTaken(port: number): Promise<boolean> {
  const connection = connect({ host: 'localhost', port });
  try {
    // `once` rejects if the connection emits an error first, for example when it is refused.
    await once(connection, 'connect');
    return true;
  } catch {
    return false;
  } finally {
    connection.destroy();
  }
}

async function isServing(url: string): Promise<boolean> {
  try {
    return (await fetch(url)).ok;
  } catch {
    return false;
  }
}

const { API_URL, APP_NAME } = readTenant();
const { hostname, port } = new URL(API_URL);
if (hostname === '127.0.0.1') {
  await startBank({ port: Number(port) }).catch(() => {
    console.error(`Port ${port} is taken. Is the application already running here?`);
    process.exit(1);
  });
}

if (await isTaken(APP_PORT)) {
  console.error(`Another program uses port ${APP_PORT}. Stop it first.`);
  process.exit(1);
}
const expo = startExpo(['start', '--web', '--port', String(APP_PORT)], { env: { BROWSER: 'none' } });
// Expo's end also ends this process, and with it the timer below, which would otherwise keep it
// running.
expo.on('exit', (status) => process.exit(status ?? 0));
for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.on(signal, () => expo.kill(signal));
}
// Stopping npm sends no signal to this process, but ends its parent process.
const { ppid: shell } = process;
// When the parent ends, the system assigns another one, so a changed `ppid` means that npm is
// gone.
setInterval(() => process.ppid === shell || expo.kill(), 500);

while (!(await isServing(APP_URL))) {
  await new Promise((resolve) => setTimeout(resolve, 500));
}
console.log(`
  ${APP_NAME} is open at ${APP_URL}
  Opening it for the first time takes up to a minute, because it is built then.
  Its practice bank knows "ada", password "${PRACTICE_PASSWORD}", and others: practice-bank/README.md
`);
