import { UnconfirmedIdentityError } from '@/library';

/** Closes the drawer of a change, however that ended. Only whoever didn't say who they are still finds there what they typed. */
export async function closeOnceAnswered(answer: Promise<unknown>, close: () => void): Promise<void> {
  try {
    await answer;
  } catch (error) {
    if (error instanceof UnconfirmedIdentityError) {
      return;
    }
  }
  close();
}
