import { createRecordReader } from '@/library';

interface PageMessage {
  task: string;
  route: string;
}

const readPageMessage = createRecordReader<PageMessage>({ task: 'text', route: 'text' });

/** The screen that the page's message asks for. Empty for every other message. */
export function parseRequestedRoute(message: string): string {
  try {
    const { task, route } = readPageMessage(JSON.parse(message));
    return task === 'MOBILE_NAVIGATE' ? route : '';
  } catch {
    return '';
  }
}
