/*
 * Renders a scheduled item as read-only rows of label and value under a title, with an optional
 * pending tag and delete button. It holds no state: the caller passes translated strings and a
 * delete callback, and a missing callback hides the button. Separators go between rows, so one row
 * has none and four rows have three.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { Screen } from '@/features/transfers';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';

import { Tag } from '@/ui/design-system';
import { DetailRow } from '@/ui/money/DetailRow';
import { ScreenTitle } from '@/ui/screens/ScreenTitle';

/**
 * `name` is also the React key of the row, so two details in one list must not share a name.
 */
export interface Detail {
  name: string;
  value: string;
}

interface BaseDetailsProps {
  screenTitle: string;
  details: readonly Detail[];
  isPending?: boolean;
  deleteLabel?: string;
  /** Undefined if the member may not delete the item. */
  onDelete?: () => void;
}

export function BaseDetails({ screenTitle, details, isPending = false, deleteLabel, onDelete }: BaseDetailsProps) {
  const { t } = useL10n();
  // The hooks for bills and transfers return no rows for an item that isn't found. Then nothing is
  // rendered, not even the title or the delete button.
  if (details.length === 0) {
    return null;
  }
  const pendingLabel = t('scheduled-label-pending-approval', 'Pending approval');
  return (
    <Screen>
      <View testID="scheduled-transfer-detail">
        <ScreenTitle title={screenTitle} style={styles.head}>
          {isPending && (
            <Tag
              kind="outline"
              label={pendingLabel}
              accessibilityLabel={pendingLabel}
              testID="pending approval-label"
              style={styles.tag}
            />
          )}
        </ScreenTitle>
        {details.map(({ name, value }, index) => (
          <Fragment key={name}>
            {index > 0 && <ItemSeparator style={styles.rule} />}
            <View testID="scheduled-transfer-detail-row">
              <DetailRow label={name} value={value} pad={false} />
            </View>
          </Fragment>
        ))}
        {onDelete && (
          <Button
            type="plain"
            label={deleteLabel}
            onPress={onDelete}
            style={styles.delete}
            textStyle={styles.deleteText}
          />
        )}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  head: { marginBottom: 28 },
  tag: { alignSelf: 'center' },
  rule: { marginVertical: 16 },
  delete: { alignSelf: 'center', marginTop: 40 },
  deleteText: { fontSize: 16 },
});
