import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { reuseEqualParts } from '../../memo/reuseEqualParts';
import { createRecordReader } from '../../requests/createRecordReader';

/** A task that the institution suggests to a new member. */
export interface OnboardingPrompt {
  uuid: string;
  title?: string;
  description?: string;
  icon_name?: string;
  /** Determines what the prompt opens: one of `OnboardingEventName`. */
  event_name?: string;
  status?: 'completed' | 'in_progress' | (string & {});
  /** Platforms that show the prompt. This application is "app". */
  platforms?: string[];
}

export interface OnboardingReply {
  title: string;
  description: string;
  prompts: OnboardingPrompt[];
}

const readReply = createRecordReader<OnboardingReply>({
  title: 'label',
  description: 'label',
  prompts: [
    createRecordReader<OnboardingPrompt>({
      uuid: 'id',
      'title?': 'text',
      'description?': 'text',
      'icon_name?': 'text',
      'event_name?': 'text',
      'status?': 'text',
      'platforms?': ['text'],
    }),
  ],
});

/** Returns the prompts for a platform. Completed ones get a check mark icon. */
export function filterOnboardingPrompts(platform: string, prompts: readonly OnboardingPrompt[]): OnboardingPrompt[] {
  return prompts
    .filter(({ platforms }) => platforms?.includes(platform))
    .map((prompt) => (prompt.status === 'completed' ? { ...prompt, icon_name: 'check' } : prompt));
}

const initialState: OnboardingReply = { title: '', description: '', prompts: [] };

const slice = createSlice({
  name: 'onboarding',
  initialState,
  reducers: {
    upsert: {
      prepare({ platform, ...reply }: OnboardingReply & { platform: string }) {
        const { title, description, prompts } = readReply(reply);
        return { payload: { title, description, prompts: filterOnboardingPrompts(platform, prompts) } };
      },
      reducer: (state, { payload }: PayloadAction<OnboardingReply>) => reuseEqualParts(state, payload),
    },
    clearAll: () => initialState,
  },
});

export const { actions } = slice;
export const reducers = { onboarding: slice.reducer };
