import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** The English texts that the banking server keeps; any other locale goes before them. */
export const DEFAULT_LOCALE = 'en-default';

/** One stored file of translations. */
export interface FtlFile {
  localeCode: string;
  /** Where it was fetched from. */
  latest: string;
  /** The Fluent source text. */
  data: string;
  hash: string;
}

interface L10nState {
  locale: string;
  resources: { manifest: Record<string, unknown>; ftlFiles: Record<string, FtlFile> };
}

const initialState: L10nState = { locale: 'en', resources: { manifest: {}, ftlFiles: {} } };

const slice = createSlice({
  name: 'l10n',
  initialState,
  reducers: {
    setLocale(state, { payload }: PayloadAction<string>) {
      state.locale = payload;
    },
    receiveManifest(state, { payload }: PayloadAction<Record<string, unknown>>) {
      state.resources.manifest = payload;
    },
    /** A locale that the list lacks is dropped. */
    receiveFTLFiles(state, { payload }: PayloadAction<FtlFile[]>) {
      state.resources.ftlFiles = Object.fromEntries(payload.map((file) => [file.localeCode, file]));
    },
  },
});

export const { actions, reducer } = slice;

export function selectDefaultTexts(state: { l10n: L10nState }): string {
  return state.l10n.resources.ftlFiles[DEFAULT_LOCALE]?.data ?? '';
}
