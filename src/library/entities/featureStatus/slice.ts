import { createSlice } from '@reduxjs/toolkit';

/** The generally available flags. The host preloads them into the store and nothing changes them. */
const initialState: { ga: Record<string, true> } = { ga: {} };

const slice = createSlice({ name: 'featureStatus', initialState, reducers: {} });

export const reducers = { featureStatus: slice.reducer };
