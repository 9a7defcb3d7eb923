/*
 * Renders the button that adds a card to the device's wallet. If the platform has a native button,
 * that one is drawn inside the `Pressable`, otherwise `Badge` draws a replacement. The press
 * handler comes from the caller through the remaining props.
 */
import { Pressable, type PressableProps, StyleSheet, View } from 'react-native';
import Svg, { Rect } from 'react-native-svg';
import { useL10n } from '@/l10n';
import { NativeWalletButton } from '@/platform/NativeWalletButton';
import { usePageLoader } from '@/ui/loaders';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

/**
 * Leaves out `style` and `children`, because the button sets both itself.
 */
interface AddToWalletButtonProps extends Omit<PressableProps, 'style' | 'children'> {
  /** True while the bank is preparing the card. */
  isLoading?: boolean;
}

/** Button in the design that Apple or Google requires. */
export function AddToWalletButton({ isLoading = false, ...props }: AddToWalletButtonProps) {
  const { t } = useL10n();
  // Not needed with Apple's button, which opens a sheet with its own loading state.
  usePageLoader(isLoading && !NativeWalletButton);
  // The remaining props come after the role and the label, so a caller can replace these, but
  // before `style`, which keeps the pressed look.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('card-controls-button-add-to-wallet', 'Add to Wallet')}
      {...props}
      style={({ pressed }) => pressed && styles.pressed}
    >
      {NativeWalletButton ? <NativeWalletButton style={styles.native} /> : <Badge />}
    </Pressable>
  );
}

/**
 * Colors from back to front. They also serve as React keys, so they have to be distinct.
 */
const CARDS = ['#34a853', '#fbbc04', '#ea4335', '#4285f4'];

/**
 * Draws the colors as a stack of cards. Each one starts 5 units lower and is 5 units shorter: the
 * first has y 2 and height 24, the last y 17 and height 9. So they all end at 26, and a strip of 5
 * units stays visible of each covered card.
 */
function Badge() {
  const { t } = useL10n();
  return (
    <View style={styles.badge}>
      <Svg aria-hidden width={34} height={28} viewBox="0 0 34 28">
        {CARDS.map((color, index) => (
          <Rect key={color} x={1} y={2 + 5 * index} width={32} height={24 - 5 * index} rx={4} fill={color} />
        ))}
      </Svg>
      <TextComponent p1 semiBold white>
        {t('card-controls-button-add-to-wallet', 'Add to Wallet')}
      </TextComponent>
    </View>
  );
}

const styles = StyleSheet.create({
  pressed: { opacity: 0.75 },
  native: { width: '100%', height: 48 },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 100,
    borderColor: 'rgb(105, 108, 106)',
    backgroundColor: Colors.VOID,
  },
});
