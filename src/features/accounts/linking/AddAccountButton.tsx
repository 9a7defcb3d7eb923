/*
 * Shows the row that starts linking an account, with an optional separator above it. The hook
 * supplies both the action and the `prompting` flag, which disables the row while it is set.
 */
import { StyleSheet } from 'react-native';
import { useL10n } from '@/l10n';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { useAddAccountContainer } from './useAddAccountContainer';

export function AddAccountButton({ separator }: { separator: boolean }) {
  const { t } = useL10n();
  // `start` is called through an arrow function below, so that the press event doesn't reach it as
  // an argument.
  const { start, prompting } = useAddAccountContainer();
  return (
    <>
      {separator && <ItemSeparator style={styles.separator} />}
      <VTouchableOpacity disabled={prompting} onPress={() => start()} testID="add-account-button" style={styles.row}>
        <Icon aria-hidden icon="plus" size={18} color={Colors.SECONDARY} />
        <TextComponent semiBold secondary style={styles.label}>
          {t('transfer-button-add-account', 'Add an account')}
        </TextComponent>
      </VTouchableOpacity>
    </>
  );
}

/**
 * A label of one line makes the row 16 + 20 + 16 = 52 high, which is above the minimum of 44.
 * `flexShrink` lets a long translation wrap instead of running out of the row.
 */
const styles = StyleSheet.create({
  separator: { marginVertical: 0, marginHorizontal: 20 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingVertical: 16,
    paddingHorizontal: 20,
  },
  label: { flexShrink: 1, fontSize: 16, lineHeight: 20 },
});
