import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useToggleKeyboardSpacer } from '@/hooks/keyboard/KeyboardSpacer';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { KAScrollView } from '@/ui/keyboard';
import { Colors } from '@/ui/theme/Colors';

interface StepScreenProps {
  children: ReactNode;
  /** The buttons, which stay at the bottom while the rest scrolls. Beside large texts there is no room for that. */
  footer: ReactNode;
}

/** One step of a flow that moves money. */
export function StepScreen({ children, footer }: StepScreenProps) {
  const bottomPadding = useDefaultBottomPadding();
  const isLarge = useIsLargeText();
  useToggleKeyboardSpacer(false);
  return (
    <View style={styles.screen}>
      <KAScrollView
        config={isLarge ? undefined : WITHOUT_PADDING}
        contentContainerStyle={[styles.column, styles.content]}
      >
        {children}
        {isLarge && <View style={styles.lastRow}>{footer}</View>}
      </KAScrollView>
      {!isLarge && (
        <View style={[styles.footer, bottomPadding]}>
          <View style={styles.column}>{footer}</View>
        </View>
      )}
    </View>
  );
}

/** The footer keeps the content clear of the phone's edge. */
const WITHOUT_PADDING = { disableDefaultBottomPadding: true };

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  column: { width: '100%', maxWidth: 480, alignSelf: 'center', paddingHorizontal: 20 },
  content: { paddingTop: 12, paddingBottom: 24 },
  lastRow: { marginTop: 24 },
  footer: { borderTopWidth: 1, borderTopColor: Colors.BORDER_GREY, backgroundColor: Colors.WHITE },
});
