export { AppLocalizationProvider } from './AppLocalizationProvider';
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
export { EMPTY_STRING, Localized, useL10n, withL10n } from './lookup';
export { refreshResources } from './refreshResources';
export { actions, reducer } from './slice';
export { useTranslatedMobileNavigation } from './useTranslatedMobileNavigation';
