/*
 * Opens a drawer with large cards and passes the id of the pressed card to `onSelect`. The card
 * waits 100 ms before it reports the press, and the page then emits "choose" at once and closes
 * 300 ms later, about 400 ms after the tap.
 */
import { useEffect } from 'react';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useSmartTimer } from '@/hooks/useSmartTimer';
import type { DrawerController, DrawerScreenDescriptor, DrawerScreenProps } from '../protocol';
import { useDrawer } from '../useDrawer';
import { type DrawerOption, OptionList } from './OptionList';

/** Time to see the selected card before the drawer closes. */
const CLOSE_DELAY_MS = 300;

interface OptionsParams {
  options: readonly DrawerOption[];
}

export function OptionsScreen({ route, emit, close }: DrawerScreenProps<OptionsParams>) {
  const { addSmartTimeout } = useSmartTimer();
  // `onSelect` therefore runs while the drawer is still open. A caller that wants to navigate or
  // open another drawer must wait for "close". As `close` gets no mode, a selection doesn't count
  // as "cancel".
  const choose = (choice: string) => {
    emit('choose', { choice });
    addSmartTimeout(() => close(), CLOSE_DELAY_MS);
  };
  return (
    <ScrollViewWithScrollContext bounces={false}>
      <OptionList options={route.params.options} onSelect={choose} />
    </ScrollViewWithScrollContext>
  );
}

export function useOptionDrawer({
  onSelect,
  title,
  options,
}: OptionsParams & { title: string; onSelect(id: string): void }): DrawerController {
  const screen: DrawerScreenDescriptor<OptionsParams> = {
    routeName: 'Options',
    component: OptionsScreen,
    initialParams: { options },
    title,
    hideIcon: true,
  };
  const drawer = useDrawer([screen]);
  // `on` replaces the previous listener, so a new `onSelect` takes over without a cleanup and is
  // never called twice for one event.
  useEffect(() => {
    drawer.on('choose', ({ choice }: { choice: string }) => onSelect(choice));
  }, [drawer, onSelect]);
  return drawer;
}
