import { LocalizationProvider } from '@fluent/react';
import { memo, type PropsWithChildren } from 'react';
import { useSelector } from 'react-redux';
import { setDateL10n } from '@/library';
import { selectFluentParams } from './fluentParams';
import { getLocalization } from './localization';
import { usePollLocalizationFiles } from './refreshResources';

/** Returns the translations, and their locales in order of preference. */
export function useFluentLocalization() {
  const { ftlStack, localeCodes } = useSelector(selectFluentParams);
  return { l10n: getLocalization(ftlStack), localeCodes };
}

export const AppLocalizationProvider = memo(function AppLocalizationProvider({ children }: PropsWithChildren) {
  const { l10n } = useFluentLocalization();
  usePollLocalizationFiles();
  // Not in an effect, because the screens already format dates during this render.
  setDateL10n(l10n);
  return <LocalizationProvider l10n={l10n}>{children}</LocalizationProvider>;
});
