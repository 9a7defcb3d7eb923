import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { reuseEqualParts } from '@/library';
import type { TranslationManifest, TranslationPath } from './manifest';

/** Locale of the English texts from the API server. All other locales take precedence. */
export const DEFAULT_LOCALE = 'en-default';

export interface FtlFile extends TranslationPath {
  /** The Fluent source text. */
  data: string;
  hash: string;
}

interface L10nState {
  locale: string;
  resources: { manifest: Partial<TranslationManifest>; ftlFiles: Record<string, FtlFile> };
}

export interface StateWithL10n {
  l10n: L10nState;
}

const initialState: L10nState = { locale: 'en', resources: { manifest: {}, ftlFiles: {} } };

const slice = createSlice({
  name: 'l10n',
  initialState,
  reducers: {
    setLocale(state, { payload }: PayloadAction<string>) {
      state.locale = payload;
    },
    receiveManifest({ resources }, { payload }: PayloadAction<Partial<TranslationManifest>>) {
      resources.manifest = reuseEqualParts(resources.manifest, payload);
    },
    /** Replaces the stored files. Locales that are missing in the payload are removed. */
    receiveFTLFiles({ resources }, { payload }: PayloadAction<FtlFile[]>) {
      const files = Object.fromEntries(payload.map((file) => [file.localeCode, file]));
      resources.ftlFiles = reuseEqualParts(resources.ftlFiles, files);
    },
  },
});

export const { actions, reducer } = slice;

export function selectLocale({ l10n }: StateWithL10n): string {
  return l10n.locale;
}

export function selectResources({ l10n }: StateWithL10n): L10nState['resources'] {
  return l10n.resources;
}
