import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import { hasModalSheets } from '@/platform/modalSheets';
import { sheets, useRegisterLandmark } from '@/ui/layers/landmarks';
import { HEADER_HEIGHT_MODAL } from './CustomHeader';

/** Space above a modal sheet, on phones with and without a home indicator. */
const FREE_HEIGHT = { withIndicator: 72, without: 40 };

/** Limits a modal screen to the height of its sheet, because iOS lets the content exceed it. */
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
