/*
 * Draws one labelled value of a payment, with an optional status tag beside the title.
 */
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import type { DualApprovalStatus } from '@/library';
import { Tag } from '@/ui/design-system';
import { TextComponent } from '@/ui/text/TextComponent';
import { getStatusLabel } from './getStatusLabel';

export interface Element {
  title: string;
  value: string;
}

interface ElementRowProps extends Element {
  /**
   * The payment page sets this only on the first schedule row, once the approval is no longer
   * pending.
   */
  status?: DualApprovalStatus;
}

export function ElementRow({ title, value, status }: ElementRowProps) {
  const { t } = useL10n();
  // Without a status there is no tag. Of the labelled statuses, only "approved" is drawn as a
  // success.
  const label = status && getStatusLabel(status, t);
  return (
    <View style={styles.element}>
      <View style={styles.head}>
        <TextComponent p2 mediumGrey style={styles.title}>
          {title}
        </TextComponent>
        {label && (
          <Tag
            kind="subdued"
            type={status === 'approved' ? 'success' : 'error'}
            label={label}
            accessibilityLabel={label}
          />
        )}
      </View>
      <TextComponent p1 black>
        {value}
      </TextComponent>
    </View>
  );
}

/**
 * The title can shrink, so a long one wraps instead of pushing the tag out of the row.
 */
const styles = StyleSheet.create({
  element: { gap: 2, marginBottom: 16 },
  head: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', gap: 12 },
  title: { flexShrink: 1 },
});
