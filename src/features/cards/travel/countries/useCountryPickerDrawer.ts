/*
 * Connects the country picker to a drawer and reports each toggle in it to the caller through
 * `onToggleCountry`, while `preselectedOptions` only reaches the picker as an initial parameter.
 */
import { useEffect } from 'react';
import { useL10n } from '@/l10n';
import { type DrawerController, type DrawerScreenDescriptor, useDrawer } from '@/ui/drawers';
import { CountryPicker, type CountryPickerParams, Events } from './CountryPicker';
import type { Country } from './countries';

interface CountryPickerOptions extends CountryPickerParams {
  onToggleCountry(country: Omit<Country, 'flag'>): void;
}

export function useCountryPickerDrawer({
  preselectedOptions,
  onToggleCountry,
}: CountryPickerOptions): DrawerController {
  const { t } = useL10n();
  const screen: DrawerScreenDescriptor<CountryPickerParams> = {
    routeName: 'CountryPicker',
    component: CountryPicker,
    initialParams: { preselectedOptions },
    title: t('card-controls-drawer-title-country-picker', 'Destination'),
    fullScreen: true,
  };
  const drawer = useDrawer([screen]);
  // Subscribes again when the callback changes, because a callback from an earlier render would
  // toggle against outdated form values.
  useEffect(() => drawer.on(Events.toggle, onToggleCountry), [drawer, onToggleCountry]);
  return drawer;
}
