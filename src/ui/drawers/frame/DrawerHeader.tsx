import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { HeaderIcon } from './HeaderIcon';

const CLOSE_HIT_SLOP = { top: 12, right: 20, bottom: 12, left: 12 };

export function CloseDrawerButton({ onPress }: { onPress(): void }) {
  return (
    <Icon
      testID="drawer-close-button"
      accessibilityLabel="Close drawer"
      icon="x"
      size={20}
      hitslop={CLOSE_HIT_SLOP}
      onPress={onPress}
      style={styles.close}
    />
  );
}

export function DrawerBackButton({ onPress }: { onPress(): void }) {
  return (
    <HeaderIcon
      accessibilityLabel="Back"
      iconName="chevron-left"
      iconStyle={styles.backIcon}
      containerStyle={styles.back}
      onPress={onPress}
    />
  );
}

interface DrawerHeaderProps {
  title: string;
  onClose?: () => void;
  goBack?: () => void;
}

/** A heading that looks like a drawer's, for the sections of a page. The drawer draws its own. */
export function DrawerHeader({ title, onClose, goBack }: DrawerHeaderProps) {
  return (
    <View testID="drawer-header" style={styles.header}>
      {goBack && <DrawerBackButton onPress={goBack} />}
      <TextComponent accessibilityRole="header" bold black style={styles.title}>
        {title}
      </TextComponent>
      {onClose && <CloseDrawerButton onPress={onClose} />}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 12,
    paddingHorizontal: 20,
    backgroundColor: Colors.PRIMARY_10,
  },
  title: { flexGrow: 1, flexShrink: 1, fontSize: 16, lineHeight: 20 },
  close: { left: 6 },
  back: { left: -8, marginRight: 0 },
  backIcon: { fontSize: 22, color: Colors.DARK_GREY, marginRight: 4 },
});
