/*
 * Shows the total of an account group, and next to it an info button if debts were left out of the
 * sum.
 */
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { formatNumber } from '@/library';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Tooltip } from '@/ui/tooltip';
import type { AccountSection } from './accountSections';
import { useEditModeContext } from './editing/EditModeContext';
import { useTotalBalance } from './useTotalBalance';

/**
 * Time in milliseconds after which the explanation closes by itself.
 */
const READING_MS = 5000;

export function TotalBalance({ section }: { section: AccountSection }) {
  const { t } = useL10n();
  const { balance, display, showDisclaimer } = useTotalBalance(section);
  const { isEditing } = useEditModeContext();
  // Some groups have no total, such as the hidden accounts.
  if (!display) {
    return null;
  }
  // The info button disappears during editing, while the total stays. The total has its own text
  // element, so the button doesn't become part of it.
  return (
    <View style={styles.total}>
      {showDisclaimer && !isEditing && (
        <Tooltip
          text={t(
            'account-list-section-disclaimer-group-favorites',
            'Favorites total balance does not include liabilities such as credit cards or loans.',
          )}
          iconColor={Colors.PRIMARY}
          autocloseMs={READING_MS}
        />
      )}
      <TextComponent black testID="group-total">
        {formatNumber(balance)}
      </TextComponent>
    </View>
  );
}

const styles = StyleSheet.create({ total: { flexDirection: 'row', alignItems: 'center', gap: 8 } });
