import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import { hasModalSheets } from '@/platform/modalSheets';
import { sheets, useRegisterLandmark } from '@/ui/layers/landmarks';
import { HEADER_HEIGHT_MODAL } from './CustomHeader';

/** What a sheet leaves free of the window, on phones with a home indicator and on those without one. */
const FREE_HEIGHT = { withIndicator: 72, without: 40 };

/** Gives a modal screen the height of its sheet, which the system would let it exceed. */
export function ModalWrapper({ headerShown = true, children }: PropsWithChildren<{ headerShown?: boolean }>) {
  const frame = useSafeAreaFrame();
  const { bottom } = useSafeAreaInsets();
  const freeHeight = bottom ? FREE_HEIGHT.withIndicator : FREE_HEIGHT.without;
  const sheet = useRegisterLandmark(sheets, { top: freeHeight });
  if (!hasModalSheets) {
    return children;
  }
  return (
    <View ref={sheet} style={{ height: frame.height - freeHeight - (headerShown ? HEADER_HEIGHT_MODAL : 0) }}>
      {children}
    </View>
  );
}
