/*
 * Draws a card with the account's name and masked number, an explanation, and a form with two
 * currency inputs. The container hook owns the typed amounts: `Form` gets them as `data`, reports
 * edits through `onChange`, and its button calls `onSubmit`. The card holds no state and doesn't
 * hide itself. It goes away when its parent stops listing the account as unverified.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { bindField, Form } from '@/ui/boundForm';
import { Card } from '@/ui/cards/FeedCard';
import { Icon } from '@/ui/icon/Icon';
import { FloatingLabelInput } from '@/ui/inputs/FloatingLabelInput';
import { InputMasked } from '@/ui/inputs/InputMasked';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { useVerifyAccountContainer } from './useVerifyAccountContainer';
import { useVerifyLabels } from './useVerifyLabels';

/** The form for verifying an external account with the two small amounts that the bank deposited there. */
export const VerifyAccount = memo(function VerifyAccount({ accountId }: { accountId: string }) {
  const labels = useVerifyLabels();
  // Large text puts the badge above the texts instead of beside them. The style expressions are
  // then `false`, which React Native ignores.
  const isLarge = useIsLargeText();
  // The names given to `bindField` below must match the keys of `data`, since they link each input
  // to its amount.
  const { account, data, onChange, onSubmit } = useVerifyAccountContainer(accountId);
  // The line under the title joins name and masked number, as in "Granite Savings -8846".
  // Filtering first means that if one of them is missing, the separator goes too.
  return (
    <Card testID="feed-verify-external-account-card" style={styles.card}>
      <View style={[styles.heading, !isLarge && styles.row]}>
        <View aria-hidden style={styles.badge}>
          <Icon icon="bank" size={25} color={Colors.ON_PRIMARY} />
        </View>
        <View style={!isLarge && styles.texts}>
          <TextComponent p1 bold primary>
            {labels.title}
          </TextComponent>
          <TextComponent p2 mediumGrey>
            {[account.getName(), account.getMaskedNumber()].filter(Boolean).join(' -')}
          </TextComponent>
        </View>
      </View>
      <TextComponent p2>{labels.description}</TextComponent>
      <Form
        data={data}
        onChange={onChange}
        actions={{ label: labels.buttonLabel, type: 'primary', centeredSpinner: true, onSubmit, style: styles.action }}
        actionBarStyle={styles.actions}
      >
        <InputMasked
          {...bindField('firstAmount', { label: labels.firstAmountPlaceholder })}
          type="currency"
          renderTextInput={FloatingLabelInput}
          testID="first-amount"
        />
        <InputMasked
          {...bindField('secondAmount', { label: labels.secondAmountPlaceholder })}
          type="currency"
          renderTextInput={FloatingLabelInput}
          testID="second-amount"
        />
      </Form>
    </Card>
  );
});

/**
 * `flex: 0` with a minimum width keeps the button from filling the row, and `flex-end` moves it to
 * the right. `texts` takes the width that the badge leaves over, so long names wrap inside the
 * card.
 */
const styles = StyleSheet.create({
  card: { marginBottom: 20, gap: 16 },
  heading: { alignItems: 'flex-start', gap: 16 },
  // Only used at normal font sizes. Large text needs the full width of the card.
  row: { flexDirection: 'row', alignItems: 'center' },
  badge: { padding: 10, borderRadius: 100, backgroundColor: Colors.PRIMARY_GROUND },
  texts: { flex: 1 },
  actions: { justifyContent: 'flex-end' },
  action: { flex: 0, minWidth: 120 },
});
