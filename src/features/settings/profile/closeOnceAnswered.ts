import { isAnswerLost } from '@/library';

/** Closes the drawer of a change, unless nothing has come of that: what was typed can be corrected or sent again. */
export async function closeOnceAnswered(answer: Promise<unknown>, close: () => void): Promise<void> {
  try {
    await answer;
  } catch (error) {
    if (!isAnswerLost(error)) {
      return;
    }
  }
  close();
}
