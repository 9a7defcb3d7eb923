import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { type Dollars, formatUtils, MODEL_STR_NAMES, useFeature } from '@/library';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { Checkbox } from '@/ui/inputs/choices/Checkbox';
import { useTextScale } from '@/ui/inputs/textScale';
import { readTypedAmount } from '@/ui/inputs/typedAmount';
import { useCaretAtEnd } from '@/ui/inputs/useCaretAtEnd';
import { KATextInput } from '@/ui/keyboard';
import { Tooltip } from '@/ui/tooltip';
import { MultipleSelectList } from '../parts/MultipleSelectList';
import type { AccessFormState } from './useAccessForm';
import type { DailyLimit } from './useLimits';
import { useTranslatedPermission } from './useTranslatedPermission';

const { ACH_PAYMENT, ACH_TRANSFER, EXTERNAL_ACCOUNT, WIRE_TRANSACTION } = MODEL_STR_NAMES;

interface FloatingDollarAmountProps {
  label: string;
  accessibilityLabel: string;
  amount?: Dollars;
  error: string;
  setAmount(amount: Dollars): void;
  onBlur(): void;
}

/** Digits enter from the right, like on a till. */
function FloatingDollarAmount({ amount, setAmount, ...props }: FloatingDollarAmountProps) {
  const shown = amount === undefined ? '' : formatUtils.currency(amount, { hasDecimal: true });
  return (
    <KATextInput
      {...props}
      {...useCaretAtEnd(shown)}
      value={shown}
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
  /** What the limit is for. Somebody who doesn't see the box above hears it with the field. */
  permission: string | undefined;
  limit: DailyLimit;
  /** Stands before the organisation's limit where somebody exceeds it. */
  currency?: string;
}

/** Ends a row, close to its limit where it has one. */
function RowEnd({ hasLimit }: { hasLimit: boolean }) {
  return <ItemSeparator style={hasLimit && styles.closeRule} />;
}

/** Says what is wrong with the limit. */
function DailyLimitInput({ permission, limit, currency = '' }: DailyLimitInputProps) {
  const { t } = useL10n();
  const { amount, setAmount, organizationLimit, isTooHigh, isMissing } = limit;
  const [wasLeftEmpty, setWasLeftEmpty] = useState(false);
  const scale = useTextScale();
  const label = t('access-manager-label-daily-limit', 'Daily limit');
  const maximum = `${currency}${organizationLimit}`;
  return (
    <View style={[styles.limit, { width: 200 * scale }]}>
      <FloatingDollarAmount
        label={label}
        accessibilityLabel={`${label}, ${permission}`}
        amount={amount}
        error={
          (wasLeftEmpty && t('access-manager-error-limit-missing', 'Limit must be set.')) ||
          (isTooHigh && t('access-manager-error-limit-too-high', `Cannot exceed ${maximum}`, { maximum })) ||
          ''
        }
        setAmount={(typed) => {
          setWasLeftEmpty(false);
          setAmount(typed);
        }}
        onBlur={() => setWasLeftEmpty(isMissing)}
      />
    </View>
  );
}

const SmallGap = () => <View style={styles.smallGap} />;

/** External transfers, with the accounts at other banks to which they may go. */
export function ExternalAccounts({ form }: { form: AccessFormState }) {
  const describePermission = useTranslatedPermission();
  const { externalAccounts } = form;
  const canTransferOut = form.isTicked(ACH_TRANSFER);
  const transfers = describePermission(ACH_TRANSFER);
  return (
    <>
      <Checkbox label={transfers} selected={canTransferOut} onChange={() => form.togglePayments('ach_push')} />
      {form.areExternalAccountsListed && externalAccounts.length > 0 && (
        <MultipleSelectList
          options={externalAccounts}
          onChange={(id) => form.toggle(EXTERNAL_ACCOUNT, id)}
          ItemSeparatorComponent={SmallGap}
          contentContainerStyle={styles.accounts}
        />
      )}
      {canTransferOut && <DailyLimitInput permission={transfers} limit={form.limits.ach_push} currency="$" />}
      <RowEnd hasLimit={canTransferOut} />
      {form.isAddingExternalAccountsOffered && (
        <>
          <Checkbox
            label={describePermission(EXTERNAL_ACCOUNT)}
            selected={form.isTicked(EXTERNAL_ACCOUNT)}
            onChange={() => form.toggle(EXTERNAL_ACCOUNT)}
          />
          <ItemSeparator />
        </>
      )}
    </>
  );
}

export function Wire({ form }: { form: AccessFormState }) {
  const { t } = useL10n();
  const describePermission = useTranslatedPermission();
  const canSendWires = form.isTicked(WIRE_TRANSACTION);
  const hasTemplates = useFeature().featureEquals('wire_templates', 'fedwire');
  const label = hasTemplates
    ? t('access-manager-label-all-wires', 'Full access to wire capabilities')
    : describePermission(WIRE_TRANSACTION);
  return (
    <>
      <View style={styles.row}>
        <View style={styles.label}>
          <Checkbox label={label} selected={canSendWires} onChange={() => form.togglePayments('wire')} />
        </View>
        {hasTemplates && (
          <Tooltip
            text={t(
              'access-manager-description-all-wires',
              'This includes the ability to send wires with or without a template and manage templates and recipients.',
            )}
          />
        )}
      </View>
      {canSendWires && <DailyLimitInput permission={label} limit={form.limits.wire} />}
      <RowEnd hasLimit={canSendWires} />
    </>
  );
}

export function AchPayments({ form }: { form: AccessFormState }) {
  const { t } = useL10n();
  const canSendAchPayments = form.isTicked(ACH_PAYMENT);
  const label = t('access-manager-label-ach-payments', 'Send ACH Payments');
  return (
    <>
      <Checkbox
        label={label}
        selected={canSendAchPayments}
        onChange={() => form.togglePayments('unverified_ach_push')}
      />
      {canSendAchPayments && <DailyLimitInput permission={label} limit={form.limits.unverified_ach_push} />}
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
