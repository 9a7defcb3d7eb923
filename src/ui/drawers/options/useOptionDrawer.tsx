import { useEffect } from 'react';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useSmartTimer } from '@/hooks/useSmartTimer';
import type { DrawerController, DrawerScreenDescriptor, DrawerScreenProps } from '../protocol';
import { useDrawer } from '../useDrawer';
import { type DrawerOption, OptionList } from './OptionList';

/** Lets the member see which card was taken. */
const CLOSE_DELAY_MS = 300;

interface OptionsParams {
  options: readonly DrawerOption[];
}

export function OptionsScreen({ route, emit, close }: DrawerScreenProps<OptionsParams>) {
  const { addSmartTimeout } = useSmartTimer();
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

/** Lets the member choose between a few things that need an explanation. */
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
  useEffect(() => {
    drawer.on('choose', ({ choice }: { choice: string }) => onSelect(choice));
  }, [drawer, onSelect]);
  return drawer;
}
