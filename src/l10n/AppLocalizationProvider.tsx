import { LocalizationProvider } from '@fluent/react';
import { memo, type PropsWithChildren } from 'react';
import { useSelector } from 'react-redux';
import { setDateL10n } from '@/library';
import { selectFluentParams } from './fluentParams';
import { getLocalization } from './localization';
import { usePollLocalizationFiles } from './refreshResources';

/** The texts in the member's language, and the locales that they come from, best first. */
export function useFluentLocalization() {
  const { ftlStack, localeCodes } = useSelector(selectFluentParams);
  return { l10n: getLocalization(ftlStack), localeCodes };
}

export const AppLocalizationProvider = memo(function AppLocalizationProvider({ children }: PropsWithChildren) {
  const { l10n } = useFluentLocalization();
  usePollLocalizationFiles();
  // Not in an effect: the screens below write their dates while they are drawn.
  setDateL10n(l10n);
  return <LocalizationProvider l10n={l10n}>{children}</LocalizationProvider>;
});
