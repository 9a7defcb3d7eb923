import { isOutcomeUnknown } from '@/library';

/** Closes the drawer of a change, unless nothing has come of that: what was typed can be corrected or sent again. */
export async function closeAfterResponse(answer: Promise<unknown>, close: () => void): Promise<void> {
  try {
    await answer;
  } catch (error) {
    if (!isOutcomeUnknown(error)) {
      return;
    }
  }
  close();
}
