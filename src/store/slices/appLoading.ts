import { createSlice } from '@reduxjs/toolkit';

const slice = createSlice({
  name: 'appLoading',
  initialState: { isReady: false },
  reducers: {
    appIsReady(state) {
      state.isReady = true;
    },
  },
});

export const { actions, reducer } = slice;

export function selectIsAppReady(state: { appLoading: ReturnType<typeof reducer> }): boolean {
  return state.appLoading.isReady;
}
