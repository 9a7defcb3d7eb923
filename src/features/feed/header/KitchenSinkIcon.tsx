/*
 * Renders nothing unless the build configuration sets `SHOW_KITCHEN_SINK`, so `Header` can include
 * it unconditionally. The hook runs in both cases, because React needs the same hooks on each
 * render.
 */
import { memo } from 'react';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { HeaderButton } from './HeaderButton';
import { useHeader } from './useHeader';

/** Opens the component catalogue in development builds. */
export const KitchenSinkIcon = memo(function KitchenSinkIcon() {
  const { onPressKitchenSink } = useHeader();
  return buildConfiguration.SHOW_KITCHEN_SINK ? (
    <HeaderButton icon="sliders" label="Kitchen Sink" hint="" onPress={onPressKitchenSink} />
  ) : null;
});
