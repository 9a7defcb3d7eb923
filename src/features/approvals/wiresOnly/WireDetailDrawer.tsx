/*
 * Shows the details of one wire in a drawer, with the decision buttons in the footer if the wire
 * can still be decided on. The wire and its approval arrive as route params, and
 * `useWireDetailRows` turns them into titled rows. The sender comes first, then the recipient as
 * one block of several lines, then the remaining rows.
 */
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { type DualApproval, formatUtils, type WireRecord } from '@/library';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import type { DrawerScreenProps } from '@/ui/drawers';
import { DetailRow } from '@/ui/money/DetailRow';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { ActionButtons } from '../decisions/ActionButtons';
import { omitEmptyElements } from '../details/omitEmptyElements';
import { useWireDetailRows } from '../details/useWireDetailRows';

export interface WireDetailParams {
  wire: WireRecord;
  /**
   * Undefined if the store has no approval for the wire. The details are shown all the same, but
   * without buttons.
   */
  dualApproval?: DualApproval;
  /**
   * `useWireDetailDrawer` has already combined this with the member's decision rights, so those
   * aren't checked again here.
   */
  showActionButtons: boolean;
}

export function WireDetailDrawer({ route, close, emit }: DrawerScreenProps<WireDetailParams>) {
  const { wire, dualApproval, showActionButtons } = route.params;
  const { from, type, template, reason, submittedBy, memo, status } = useWireDetailRows(wire, dualApproval);
  // Keep this a `const`: TypeScript then knows in the footer that `dualApproval` is defined. An
  // approval that is no longer pending gets no buttons, whatever the params say.
  const canDecide = dualApproval?.status === 'pending' && showActionButtons;
  return (
    <FormScreen
      isDecision
      footer={canDecide && <ActionButtons dualApprovalId={dualApproval.id} close={close} emit={emit} />}
    >
      <View style={styles.header}>
        {wire.to_account_institution_name && (
          <TextComponent h4 bold black>
            {wire.to_account_institution_name}
          </TextComponent>
        )}
        <TextComponent h4 bold neverRed testID="headline-value">
          {formatUtils.currency(wire.amount)}
        </TextComponent>
      </View>
      {omitEmptyElements([from]).map(({ title, value }) => (
        <DetailRow key={title} label={title} value={value} pad={false} />
      ))}
      <ItemSeparator />
      <WireToField wire={wire} />
      {omitEmptyElements([type, template, reason, submittedBy, memo, status]).map(({ title, value }) => (
        <View key={title}>
          <ItemSeparator />
          <DetailRow label={title} value={value} pad={false} />
        </View>
      ))}
    </FormScreen>
  );
}

function WireToField({ wire }: { wire: WireRecord }) {
  const { t } = useL10n();
  const { to_account_number, to_account_routing_number } = wire;
  // Each label is added only if its number exists, as the template would otherwise print
  // "undefined" or "null" after it. `filter(Boolean)` then drops the missing parts, which `join`
  // would turn into blank lines. A name, one address line and an account number give three lines.
  const lines = [
    wire.beneficiary_name,
    wire.beneficiary_address_1,
    wire.beneficiary_address_2,
    wire.beneficiary_address_3,
    to_account_number && `${t('account-detail-label-wire-details-account', 'Account number')}: ${to_account_number}`,
    to_account_routing_number &&
      `${t('account-detail-label-wire-details-routing', 'Routing number')}: ${to_account_routing_number}`,
  ];
  return (
    <DetailRow
      label={t('account-detail-label-wire-details-to', 'To')}
      value={lines.filter(Boolean).join('\n')}
      pad={false}
    />
  );
}

const styles = StyleSheet.create({ header: { gap: 4, marginBottom: 24 } });
