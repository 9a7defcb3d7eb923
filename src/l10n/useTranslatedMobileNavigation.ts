/*
 * Translates the institution's navigation setting, and does so again only when the setting or the
 * localization changes.
 */
import { useSelector } from 'react-redux';
import { type LibraryState, selectInstitution, useDeepEqualMemo } from '@/library';
import { type TranslatedNavigation, translateMobileNavigation } from './institutionTexts';
import { useL10n } from './useL10n';

/**
 * Shared, because a new object from each selector call would make `useSelector` render again.
 */
const NOTHING = {};

/** Returns the institution's translated tabs and "More" menu. */
export function useTranslatedMobileNavigation(): TranslatedNavigation {
  const { l10n } = useL10n();
  const setting = useSelector((state: LibraryState) => selectInstitution(state)?.mobile_navigation ?? NOTHING);
  return useDeepEqualMemo(() => translateMobileNavigation(setting, l10n), [setting, l10n]);
}
