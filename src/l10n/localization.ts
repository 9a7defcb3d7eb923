import { FluentBundle, FluentResource } from '@fluent/bundle';
import { ReactLocalization } from '@fluent/react';

/** Broken entries of the text are left out; the others work. */
export function createLocalization(fluentText: string): ReactLocalization {
  const bundle = new FluentBundle('en');
  bundle.addResource(new FluentResource(fluentText));
  // The library's own markup parser needs a browser's document.
  return new ReactLocalization([bundle], null);
}
