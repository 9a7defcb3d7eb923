import { FluentBundle, FluentResource } from '@fluent/bundle';
import { LocalizationProvider, ReactLocalization } from '@fluent/react';
import type { PropsWithChildren } from 'react';

/** Returns a `wrapper` for `render` with these translations: `withTexts('step-number = Paso { $current }')`. */
export function withTexts(texts: string) {
  const bundle = new FluentBundle('es', { useIsolating: false });
  bundle.addResource(new FluentResource(texts));
  const l10n = new ReactLocalization([bundle], null, () => {});
  return ({ children }: PropsWithChildren) => <LocalizationProvider l10n={l10n}>{children}</LocalizationProvider>;
}
