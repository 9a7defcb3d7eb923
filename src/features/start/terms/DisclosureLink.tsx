/*
 * Draws one pressable row for a disclosure: a document icon, the label and a chevron. The terms
 * screen passes the press handler and disables the row while an acceptance is being sent.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

interface DisclosureLinkProps {
  children: string;
  accessibilityLabel: string;
  disabled: boolean;
  onPress: () => void;
  testID?: string;
}

/**
 * The remaining props are spread first, so the role and style set after them win. Links without
 * their own `testID` share the default, so a query by it can match several rows.
 */
export function DisclosureLink({ children, testID = 'tos-link', ...props }: DisclosureLinkProps) {
  return (
    <TouchableOpacity
      {...props}
      accessibilityRole="link"
      activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
      testID={testID}
      style={styles.row}
    >
      <Icon icon="file-text1" size={20} color={Colors.PRIMARY} />
      <TextComponent p1 semiBold black style={styles.label}>
        {children}
      </TextComponent>
      <Icon icon="chevron-right" size={20} color={Colors.MEDIUM_GREY} />
    </TouchableOpacity>
  );
}

/**
 * The label takes the free width, which pushes the chevron to the right edge.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: Colors.BORDER_GREY,
  },
  label: { flex: 1 },
});
