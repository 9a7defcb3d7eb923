import { LocalizationProvider } from '@fluent/react';
import { type PropsWithChildren, useMemo } from 'react';
import { useSelector } from 'react-redux';
import { createLocalization } from './localization';
import { selectDefaultTexts } from './slice';

export function AppLocalizationProvider({ children }: PropsWithChildren) {
  const defaultTexts = useSelector(selectDefaultTexts);
  // Every text on the screen is looked up again when this object changes.
  const localization = useMemo(() => createLocalization(defaultTexts), [defaultTexts]);
  return <LocalizationProvider l10n={localization}>{children}</LocalizationProvider>;
}
