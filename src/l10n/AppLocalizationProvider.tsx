import { LocalizationProvider } from '@fluent/react';
import { type PropsWithChildren, useMemo } from 'react';
import { useSelector } from 'react-redux';
import { setDateL10n } from '@/library';
import { createLocalization } from './localization';
import { selectDefaultTexts } from './slice';

export function AppLocalizationProvider({ children }: PropsWithChildren) {
  const defaultTexts = useSelector(selectDefaultTexts);
  // Every text on the screen is looked up again when this object changes.
  const localization = useMemo(() => {
    const created = createLocalization(defaultTexts);
    // The screens below write their dates while they are drawn with it.
    setDateL10n(created);
    return created;
  }, [defaultTexts]);
  return <LocalizationProvider l10n={localization}>{children}</LocalizationProvider>;
}
