import { createSlice, type PayloadAction, type ThunkAction, type UnknownAction } from '@reduxjs/toolkit';
import { createDeepEqualSelector } from '@/library';
import { sha256Base64 } from '@/platform/digests';
import { runAfterForegroundTime } from '@/platform/runOnceInForeground';
import { randomUuid } from '@/platform/secureRandom';
import { actions as sessionActions } from './session';

export interface ToastRecord {
  id: string;
  kind: 'success' | 'error' | 'info';
  message: string;
  /** Link below the message that dispatches an action. */
  link?: { label: string; action: UnknownAction };
  /** Link below the message that opens a screen. */
  navigationAction?: { label: string; routeName: string };
  /** Time at which the toast was last shown, in milliseconds since 1970. */
  timestamp: number;
}

export interface ToastInput extends Omit<ToastRecord, 'id' | 'timestamp'> {
  /** Id for closing the toast later. A new toast with the same id replaces this one. */
  uniqueId?: string;
}

const SUCCESS_TOAST_MS = 5000;

type ToastsState = Record<string, ToastRecord>;

export const toastsSlice = createSlice({
  name: 'toasts',
  initialState: {} as ToastsState,
  reducers: {
    throw(state, { payload }: PayloadAction<ToastRecord>) {
      state[payload.id] = payload;
    },
    close(state, { payload: id }: PayloadAction<string>) {
      delete state[id];
    },
    /** Closes the toast, unless it has been shown again in the meantime. */
    expire(state, { payload: { id, timestamp } }: PayloadAction<ToastRecord>) {
      if (state[id]?.timestamp === timestamp) {
        delete state[id];
      }
    },
    closeAll: () => ({}),
  },
  extraReducers: (builder) => {
    // Closes all toasts when the session ends, because another person may see the screen next.
    builder.addCase(sessionActions.setStatus, (state, { payload }) => (payload === 'inactive' ? {} : state));
  },
});

type ToastThunk<Result> = ThunkAction<Result, unknown, unknown, UnknownAction>;

/** Identical error messages share an id, so that only one of them is shown. */
function getToastId({ kind, message, uniqueId }: ToastInput): string {
  return uniqueId || (kind === 'error' ? sha256Base64(message) : randomUuid());
}

/** Shows a toast and returns its id. Success toasts close automatically. */
function throwToast(input: ToastInput): ToastThunk<string> {
  return (dispatch) => {
    const { uniqueId, ...toast } = input;
    const record = { ...toast, id: getToastId(input), timestamp: Date.now() };
    dispatch(toastsSlice.actions.throw(record));
    if (toast.kind === 'success') {
      runAfterForegroundTime(SUCCESS_TOAST_MS, () => dispatch(toastsSlice.actions.expire(record)));
    }
    return record.id;
  };
}

function closeToast(id: string): ToastThunk<void> {
  return (dispatch) => {
    dispatch(toastsSlice.actions.close(id));
  };
}

export const { reducer } = toastsSlice;
export const actions = { ...toastsSlice.actions, throwToast, closeToast };

export function selectToasts(state: { toasts: ToastsState }): ToastsState {
  return state.toasts;
}

/** Returns the toasts, oldest first. A toast that is shown again keeps its position. */
export const selectToastList = createDeepEqualSelector([selectToasts], (toasts) => Object.values(toasts));
