/*
 * Lays out a payment for both the ACH and the wire screen: amount and recipient, schedule, bank
 * account, remaining rows, and the decision buttons in the footer. The screens prepare the texts
 * and rows, while the page derives from the approval whether to show the buttons or a status tag.
 * `close` and `emit` are only passed on to the buttons, which use them after a request has been
 * sent.
 */
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { type Cents, type DualApproval, formatUtils } from '@/library';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import type { DrawerScreenProps } from '@/ui/drawers';
import { useLimitedSize } from '@/ui/inputs/textScale';
import { BankBadge } from '@/ui/money/BankBadge';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { ActionButtons } from '../decisions/ActionButtons';
import { useDecisionRights } from '../decisions/useDecisionRights';
import { type Element, ElementRow } from './ElementRow';

/**
 * Account number, routing number and institution are optional, and each gets a line only if it has
 * a value.
 */
interface Recipient {
  name?: string;
  accountNumber?: string;
  routingNumber?: string;
  institutionName?: string | null;
}

interface PaymentPageProps extends Pick<DrawerScreenProps, 'close' | 'emit'> {
  kind: string;
  amount?: Cents;
  recipient: Recipient;
  /**
   * The order matters, because the first row carries the status tag. Title and value together form
   * the React key, so two rows may share a title but not both texts.
   */
  schedule: readonly Element[];
  /** The usual duration of the transfer, as text. */
  delivery: string;
  /**
   * Titles must be unique within this list, because they alone serve as React keys.
   */
  details: readonly Element[];
  /**
   * Undefined if the store has no approval for the payment. The page then shows neither buttons
   * nor a status tag.
   */
  approval?: DualApproval;
}

/** Details of a payment, with "Reject" and "Approve" buttons if the member may decide on it. */
export function PaymentPage({
  kind,
  amount,
  recipient,
  schedule,
  delivery,
  details,
  approval,
  close,
  emit,
}: PaymentPageProps) {
  const { t } = useL10n();
  const { canDecide } = useDecisionRights(approval);
  // Also false without an approval, so the footer tests `approval` separately from the status tag.
  const isPending = approval?.status === 'pending';
  // Limits the font size, so that a long amount fits on one line.
  const amountSize = useLimitedSize(28, 1.3);
  // The buttons need a pending approval that this member may decide on. When the store receives
  // another status, they disappear and the first schedule row gets the status instead.
  return (
    <FormScreen
      isDecision
      footer={
        approval && isPending && canDecide ? (
          <ActionButtons dualApprovalId={approval.id} close={close} emit={emit} />
        ) : undefined
      }
    >
      <View style={styles.header}>
        <TextComponent p1 dark centered>
          {kind}
        </TextComponent>
        <TextComponent bold black centered testID="headline-value" style={{ fontSize: amountSize }}>
          {formatUtils.currency(amount)}
        </TextComponent>
        {recipient.name && (
          <TextComponent p1 dark centered>
            {t('dual-approval-drawer-recipient', `to ${recipient.name}`, { recipientName: recipient.name })}
          </TextComponent>
        )}
      </View>
      <ItemSeparator style={styles.rule} />
      {schedule.map((element, index) => (
        <ElementRow
          key={element.title + element.value}
          {...element}
          status={index === 0 && !isPending ? approval?.status : undefined}
        />
      ))}
      <TextComponent p2 mediumGrey>
        {delivery}
      </TextComponent>
      <ItemSeparator style={styles.rule} />
      <RecipientDetails {...recipient} />
      <ItemSeparator style={styles.rule} />
      {details.map((element) => (
        <ElementRow key={element.title} {...element} />
      ))}
    </FormScreen>
  );
}

/**
 * The account and routing lines use the same translations as the toast about a changed recipient
 * account, so the approver can compare the two texts directly.
 */
function RecipientDetails({ name, accountNumber, routingNumber, institutionName }: Recipient) {
  const { t } = useL10n();
  return (
    <View style={styles.recipient}>
      <TextComponent p2 mediumGrey>
        {t('ach-payment-review-recipient-details-header', 'Recipient details')}
      </TextComponent>
      <TextComponent p1 black>
        {name}
      </TextComponent>
      {accountNumber && (
        <TextComponent p2 dark>
          {`${t('ach-payment-review-account', 'Account number')}: ${accountNumber}`}
        </TextComponent>
      )}
      {routingNumber && (
        <TextComponent p2 dark>
          {`${t('ach-payment-review-routing', 'Routing number')}: ${routingNumber}`}
        </TextComponent>
      )}
      {institutionName && (
        <View style={styles.institution}>
          <BankBadge />
          <TextComponent p1 dark style={styles.institutionName}>
            {institutionName}
          </TextComponent>
        </View>
      )}
    </View>
  );
}

/**
 * `institutionName` can shrink, so a long name wraps beside the badge.
 */
const styles = StyleSheet.create({
  header: { gap: 8 },
  rule: { marginVertical: 20 },
  recipient: { gap: 4 },
  institution: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  institutionName: { flexShrink: 1 },
});
