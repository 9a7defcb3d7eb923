/*
 * Gives the localisation code of this folder a single entry point, and merges the actions of the
 * slice with `refreshResources`, so that callers find them in one object.
 */
import { refreshResources } from './refreshResources';
import { actions as sliceActions } from './slice';

export { AppLocalizationProvider, useFluentLocalization } from './AppLocalizationProvider';
export { getSelectedLocale } from './getSelectedLocale';
export {
  hasSettingTranslations,
  translateDueDiligenceQuestions,
  translateEligibilityAnswer,
  translateEligibilityQuestion,
  translateFaqQuestions,
  translateOaoDisclosures,
  translateProduct,
  translateStringSetting,
  translateSupportContacts,
  translateSupportLinks,
} from './institutionTexts';
export { EMPTY_STRING, Localized, withL10n } from './lookup';
export { refreshResources, usePollLocalizationFiles } from './refreshResources';
export { reducer } from './slice';
export { type Translate, useL10n } from './useL10n';
export { useTranslatedMobileNavigation } from './useTranslatedMobileNavigation';

/**
 * `refreshResources` comes last, so it would win over a slice action of the same name.
 */
export const actions = { ...sliceActions, refreshResources };
