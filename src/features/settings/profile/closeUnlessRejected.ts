import { isOutcomeUnknown } from '@/library';

/** Closes the drawer, except after an error response, so that the member can correct the input. */
export async function closeUnlessRejected(answer: Promise<unknown>, close: () => void): Promise<void> {
  try {
    await answer;
  } catch (error) {
    if (!isOutcomeUnknown(error)) {
      return;
    }
  }
  close();
}
