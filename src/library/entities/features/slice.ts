import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Features } from './features';

/** The generally available flags. The host preloads them into the store and nothing changes them. */
const generallyAvailable: { ga: Record<string, true> } = { ga: {} };

const featureStatus = createSlice({ name: 'featureStatus', initialState: generallyAvailable, reducers: {} });

interface EndToEndTestState {
  /** A test run has handed in its flags. */
  isReady: boolean;
  featureOverrides: Features;
}

const initialState: EndToEndTestState = { isReady: false, featureOverrides: {} };

const endToEndTest = createSlice({
  name: 'endToEndTest',
  initialState,
  reducers: {
    setReady(state, { payload }: PayloadAction<boolean>) {
      state.isReady = payload;
    },
    setFeatures(state, { payload }: PayloadAction<Features>) {
      state.featureOverrides = payload;
    },
  },
});

export const endToEndTestActions = endToEndTest.actions;
export const reducers = { featureStatus: featureStatus.reducer, endToEndTest: endToEndTest.reducer };
