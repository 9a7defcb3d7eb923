import type { ThunkAction, ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { reuseEqualParts } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { readManifest, selectPaths, type TranslationManifest, type TranslationPath } from './manifest';
import { actions, DEFAULT_LOCALE, type FtlFile, type StateWithL10n, selectResources } from './slice';
import { apiTranslationSource, objectTranslationSource, type TranslationStore } from './translationStores';

const RESOURCE_TTL_MS = 120_000;

const DEFAULT_PATH: TranslationPath = { localeCode: DEFAULT_LOCALE, latest: 'app/default' };

/** True if this build uses a local API server, which also provides the translations. */
function isLocalEnvironment(): boolean {
  return /_local$/i.test(buildConfiguration.ENV_NAME ?? '');
}

async function fetchManifest(): Promise<TranslationManifest> {
  const reply = await (isLocalEnvironment()
    ? apiTranslationSource('manifest')
    : objectTranslationSource('translations/locales/manifest.json'));
  return readManifest(await reply.json());
}

/** Returns a fast hash for detecting changes in large files. It isn't cryptographically secure. */
function hashText(text: string): string {
  let hash = 0;
  for (let index = 0; index < text.length; index += 1) {
    hash = (Math.imul(hash, 31) + text.charCodeAt(index)) | 0;
  }
  return String(hash);
}

async function fetchFile(store: TranslationStore, path: TranslationPath): Promise<FtlFile> {
  const { bodyString, headers } = await store(path.latest);
  // A proxy can return an HTML page or JSON instead. Translation files never start with these characters.
  if (/^\s*[<{[]/.test(bodyString)) {
    throw new Error(`The response from ${path.latest} is not a translation file.`);
  }
  const entityTag = store === objectTranslationSource ? headers.etag : undefined;
  return { ...path, data: bodyString, hash: entityTag ?? hashText(bodyString) };
}

/** Downloads all translation files. Rejects if the default file fails, and leaves out other files that fail. */
async function fetchFtls(manifest: Partial<TranslationManifest>): Promise<FtlFile[]> {
  const store = isLocalEnvironment() ? apiTranslationSource : objectTranslationSource;
  const outcomes = await Promise.allSettled(selectPaths(manifest).map((path) => fetchFile(store, path)));
  const errors = outcomes.flatMap((outcome) => (outcome.status === 'rejected' ? [outcome.reason] : []));
  if (errors.length > 0) {
    console.warn('unable to fetch some ftl files', errors);
  }
  const files = outcomes.flatMap((outcome) => (outcome.status === 'fulfilled' ? [outcome.value] : []));
  return [...files, await fetchFile(apiTranslationSource, DEFAULT_PATH)];
}

function mustFetchFtlFiles(manifest: Partial<TranslationManifest>, ftlFiles: Record<string, FtlFile>): boolean {
  const expected = [...selectPaths(manifest), DEFAULT_PATH];
  const isStored = ({ localeCode, latest }: TranslationPath) => ftlFiles[localeCode]?.latest === latest;
  // Development builds always download the files, so that translators see their changes.
  return __DEV__ || expected.length !== Object.keys(ftlFiles).length || !expected.every(isStored);
}

/**
 * Downloads the translations again if the manifest has changed or a file is missing. Never rejects, because each text
 * has an English fallback.
 */
export function refreshResources(): ThunkAction<Promise<void>, StateWithL10n, unknown, UnknownAction> {
  return async (dispatch, getState) => {
    const stored = selectResources(getState());
    let { manifest } = stored;
    try {
      manifest = reuseEqualParts(stored.manifest, await fetchManifest());
    } catch (error) {
      console.warn('Failed to fetch manifest', error);
    }
    const hasNewManifest = manifest !== stored.manifest;
    if (hasNewManifest) {
      dispatch(actions.receiveManifest(manifest));
    }
    if (hasNewManifest || mustFetchFtlFiles(manifest, stored.ftlFiles)) {
      try {
        dispatch(actions.receiveFTLFiles(await fetchFtls(manifest)));
      } catch (error) {
        console.warn('Failed to fetch ftl files', error);
      }
    }
  };
}

export function usePollLocalizationFiles(): void {
  const dispatch = useDispatch<ThunkDispatch<StateWithL10n, unknown, UnknownAction>>();
  useEffect(() => {
    const polling = setInterval(() => dispatch(refreshResources()), RESOURCE_TTL_MS);
    return () => clearInterval(polling);
  }, [dispatch]);
}
