import { LocalizationProvider, ReactLocalization } from '@fluent/react';
import { registerRootComponent } from 'expo';
import type { Button as KitButton } from '@/ui/buttons/Button';

/** Imports the button from its own file if the URL ends in #alone. */
function loadButton(): typeof KitButton {
  return window.location.hash === '#alone' ? require('@/ui/buttons/Button').Button : require('@/ui').Button;
}

const l10n = new ReactLocalization([], null, () => {});

function Page() {
  const Button = loadButton();
  return (
    <LocalizationProvider l10n={l10n}>
      <Button label="Ready" />
    </LocalizationProvider>
  );
}

registerRootComponent(Page);
