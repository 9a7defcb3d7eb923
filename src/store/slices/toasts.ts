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
  /** A line below the message that dispatches the action. */
  link?: { label: string; action: UnknownAction };
  /** A line below the message that opens the screen. */
  navigationAction?: { label: string; routeName: string };
  /** When a toast of this id was last thrown, in milliseconds since 1970. */
  timestamp: number;
}

export interface ToastInput extends Omit<ToastRecord, 'id' | 'timestamp'> {
  /** Names the toast, so that throwing it again renews it and its thrower can close it. */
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
    /** Unless it has been thrown anew meanwhile. */
    expire(state, { payload: { id, timestamp } }: PayloadAction<ToastRecord>) {
      if (state[id]?.timestamp === timestamp) {
        delete state[id];
      }
    },
    closeAll: () => ({}),
  },
  extraReducers: (builder) => {
    // However new they are: the next to look at the phone may be somebody else.
    builder.addCase(sessionActions.setStatus, (state, { payload }) => (payload === 'inactive' ? {} : state));
  },
});

type ToastThunk<Result> = ThunkAction<Result, unknown, unknown, UnknownAction>;

/** The same error text is shown once, however often it is thrown. */
function getToastId({ kind, message, uniqueId }: ToastInput): string {
  return uniqueId || (kind === 'error' ? sha256Base64(message) : randomUuid());
}

/** Shows a notice above the screens and returns its id. A success closes itself once there was time to read it. */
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

/** The oldest comes first. A toast that is thrown again keeps its place. */
export const selectToastList = createDeepEqualSelector([selectToasts], (toasts) => Object.values(toasts));
