import { memo } from 'react';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { HeaderButton } from './HeaderButton';
import { useHeader } from './useHeader';

/** The developers' way to the catalogue of components. */
export const KitchenSinkIcon = memo(function KitchenSinkIcon() {
  const { onPressKitchenSink } = useHeader();
  return buildConfiguration.SHOW_KITCHEN_SINK ? (
    <HeaderButton icon="sliders" label="Kitchen Sink" hint="" onPress={onPressKitchenSink} />
  ) : null;
});
