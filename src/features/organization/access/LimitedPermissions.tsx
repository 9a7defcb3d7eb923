import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Dollars, formatUtils, MODEL_STR_NAMES, useFeature } from '@/library';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { Checkbox } from '@/ui/inputs/choices/Checkbox';
import { useTextScale } from '@/ui/inputs/textScale';
import { readTypedAmount } from '@/ui/inputs/typedAmount';
import { KATextInput } from '@/ui/keyboard';
import { Tooltip } from '@/ui/tooltip';
import { MultipleSelectList } from '../parts/MultipleSelectList';
import { isAddingExternalAccountsOffered } from './buildRole';
import { PERMISSION_DESC_MAP } from './permissions';
import type { AccessFormState } from './useAccessForm';
import type { DailyLimit } from './useLimits';

interface FloatingDollarAmountProps {
  label: string;
  amount: Dollars;
  error: string;
  setAmount(amount: Dollars): void;
  onBlur(): void;
}

/** Digits enter from the right, like on a till. */
function FloatingDollarAmount({ amount, setAmount, ...props }: FloatingDollarAmountProps) {
  return (
    <KATextInput
      {...props}
      value={amount === 0 ? '' : formatUtils.currency(amount, { hasDecimal: true })}
      onChangeText={(text) => {
        const cents = readTypedAmount(text);
        if (cents !== undefined) {
          setAmount(cents / 100);
        }
      }}
      keyboardType="number-pad"
      returnKeyType="done"
    />
  );
}

interface DailyLimitInputProps {
  limit: DailyLimit;
  /** Stands before the organisation's limit where somebody exceeds it. */
  currency?: string;
}

/** Ends a row, close to its limit where it has one. */
function RowEnd({ hasLimit }: { hasLimit: boolean }) {
  return <ItemSeparator style={hasLimit && styles.closeRule} />;
}

/** Says what is wrong with the limit. One above the organisation's can be sent all the same. */
function DailyLimitInput({ limit, currency = '' }: DailyLimitInputProps) {
  const { amount, setAmount, organizationLimit } = limit;
  const [wasLeftEmpty, setWasLeftEmpty] = useState(false);
  const scale = useTextScale();
  const isTooHigh = organizationLimit > 0 && amount > organizationLimit;
  return (
    <View style={[styles.limit, { width: 200 * scale }]}>
      <FloatingDollarAmount
        label="Daily limit"
        amount={amount}
        error={
          (wasLeftEmpty && 'Limit must be set.') || (isTooHigh && `Cannot exceed ${currency}${organizationLimit}`) || ''
        }
        setAmount={(typed) => {
          setWasLeftEmpty(false);
          setAmount(typed);
        }}
        onBlur={() => setWasLeftEmpty(amount === 0)}
      />
    </View>
  );
}

const SmallGap = () => <View style={styles.smallGap} />;

/** External transfers, with the accounts at other banks to which they may go. */
export function ExternalAccounts({ form }: { form: AccessFormState }) {
  const { canTransferOut, externalAccounts, canAddExternalAccounts } = form.choices;
  return (
    <>
      <Checkbox
        label={PERMISSION_DESC_MAP[MODEL_STR_NAMES.ACH_TRANSFER]}
        selected={canTransferOut}
        onChange={form.toggleTransfers}
      />
      {canTransferOut && (
        <>
          {externalAccounts.length > 0 && (
            <MultipleSelectList
              options={externalAccounts}
              onChange={form.toggleExternalAccount}
              ItemSeparatorComponent={SmallGap}
              contentContainerStyle={styles.accounts}
            />
          )}
          <DailyLimitInput limit={form.limits.ach_push} currency="$" />
        </>
      )}
      <RowEnd hasLimit={canTransferOut} />
      {isAddingExternalAccountsOffered(form.choices) && (
        <>
          <Checkbox
            label={PERMISSION_DESC_MAP[MODEL_STR_NAMES.EXTERNAL_ACCOUNT]}
            selected={canAddExternalAccounts}
            onChange={form.toggleAddingExternalAccounts}
          />
          <ItemSeparator />
        </>
      )}
    </>
  );
}

export function Wire({ form }: { form: AccessFormState }) {
  const { canSendWires } = form.choices;
  const hasTemplates = useFeature().featureEquals('wire_templates', 'fedwire');
  return (
    <>
      <View style={styles.row}>
        <View style={styles.label}>
          <Checkbox
            label={
              hasTemplates ? 'Full access to wire capabilities' : PERMISSION_DESC_MAP[MODEL_STR_NAMES.WIRE_TRANSACTION]
            }
            selected={canSendWires}
            onChange={form.toggleWires}
          />
        </View>
        {hasTemplates && (
          <Tooltip text="This includes the ability to send wires with or without a template and manage templates and recipients." />
        )}
      </View>
      {canSendWires && <DailyLimitInput limit={form.limits.wire} />}
      <RowEnd hasLimit={canSendWires} />
    </>
  );
}

export function AchPayments({ form }: { form: AccessFormState }) {
  const { canSendAchPayments } = form.choices;
  return (
    <>
      <Checkbox label="Send ACH Payments" selected={canSendAchPayments} onChange={form.toggleAchPayments} />
      {canSendAchPayments && <DailyLimitInput limit={form.limits.unverified_ach_push} />}
      <RowEnd hasLimit={canSendAchPayments} />
    </>
  );
}

const INDENT = 28;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { flexShrink: 1 },
  accounts: { marginLeft: INDENT, marginTop: 12 },
  smallGap: { height: 4 },
  limit: { maxWidth: '100%', marginTop: 12, paddingLeft: INDENT },
  closeRule: { marginTop: 0 },
});
