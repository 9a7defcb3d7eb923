import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Features } from './features';

/** Generally available features. They are preloaded by the host application and never change. */
const generallyAvailable: { ga: Record<string, true> } = { ga: {} };

const featureStatus = createSlice({ name: 'featureStatus', initialState: generallyAvailable, reducers: {} });

interface EndToEndTestState {
  /** True once an end-to-end test has set its feature overrides. */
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
