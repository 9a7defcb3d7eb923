import { createRecordReader } from '@/library';

interface PageMessage {
  task: string;
  route: string;
}

const readPageMessage = createRecordReader<PageMessage>({ task: 'text', route: 'text' });

/** Returns the route that a `MOBILE_NAVIGATE` message requests, or an empty string for any other message. */
export function parseRequestedRoute(message: string): string {
  try {
    const { task, route } = readPageMessage(JSON.parse(message));
    return task === 'MOBILE_NAVIGATE' ? route : '';
  } catch {
    return '';
  }
}
