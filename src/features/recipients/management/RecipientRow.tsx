/*
 * Shows one recipient with an optional delete icon, and owns the two drawers that the row can
 * open: the details and the confirmation. Deleting takes two steps, as the icon only opens the
 * confirmation, whose button then calls onDelete.
 */
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { useDetailsDrawer, useSimpleConfirmationDrawer } from '@/ui/drawers';
import { Icon } from '@/ui/icon/Icon';
import { Colors } from '@/ui/theme/Colors';
import { RecipientTexts, type RecipientTextsProps } from './RecipientTexts';

interface RecipientRowProps extends RecipientTextsProps {
  /** Name of the recipient type in messages, such as "payee". */
  kind: string;
  /** Details of the recipient, shown in a drawer on press. */
  details?: { title: string; rows: readonly { title: string; detail?: string }[] };
  /** Undefined if the member may not delete the recipient. */
  onDelete?(): void;
}

export function RecipientRow({ kind, details, onDelete, ...texts }: RecipientRowProps) {
  const { t } = useL10n();
  const { label } = texts;
  // Hooks must run on each render, so this one gets an empty title and no rows if there are no
  // details. That drawer can't be opened, because the texts then get no press handler.
  const detailsDrawer = useDetailsDrawer({
    title: details?.title ?? '',
    details: (details?.rows ?? []).map((row) => ({ ...row, padding: 'loose', highlightDetail: true })),
  });
  const confirmation = useSimpleConfirmationDrawer({
    title: t('manage-recipients-title-delete', `Delete ${kind}?`, { kind }),
    description: t(
      'manage-recipients-description-delete',
      `Are you sure you want to delete ${label} from your ${kind}s?`,
      { kind, label },
    ),
    confirmLabel: t('manage-recipients-button-confirm-delete', 'Yes, delete'),
    // The optional call satisfies the type; without onDelete there is no icon to open this drawer.
    confirmAction: () => onDelete?.(),
    cancelLabel: t('manage-recipients-button-cancel', 'Cancel'),
  });
  return (
    <View style={styles.row}>
      <RecipientTexts {...texts} onPress={details && detailsDrawer.open} />
      {onDelete && (
        <Icon
          icon="trash-2"
          size={20}
          color={Colors.MEDIUM_GREY}
          accessibilityLabel={t('manage-recipients-button-delete', `Delete ${label}`, { label })}
          onPress={confirmation.open}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 16 } });
