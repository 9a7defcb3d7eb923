import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { type Dollars, formatUtils, MODEL_STR_NAMES, useFeature } from '@/library';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { Checkbox } from '@/ui/inputs/choices/Checkbox';
import { useTextScale } from '@/ui/inputs/textScale';
import { readTypedAmount } from '@/ui/inputs/typedAmount';
import { KATextInput } from '@/ui/keyboard';
import { Tooltip } from '@/ui/tooltip';
import { MultipleSelectList } from '../parts/MultipleSelectList';
import { isAddingExternalAccountsOffered } from './buildRole';
import type { AccessFormState } from './useAccessForm';
import type { DailyLimit } from './useLimits';
import { useTranslatedPermission } from './useTranslatedPermission';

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
  const { t } = useL10n();
  const { amount, setAmount, organizationLimit } = limit;
  const [wasLeftEmpty, setWasLeftEmpty] = useState(false);
  const scale = useTextScale();
  const isTooHigh = organizationLimit > 0 && amount > organizationLimit;
  const maximum = `${currency}${organizationLimit}`;
  return (
    <View style={[styles.limit, { width: 200 * scale }]}>
      <FloatingDollarAmount
        label={t('access-manager-label-daily-limit', 'Daily limit')}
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
        onBlur={() => setWasLeftEmpty(amount === 0)}
      />
    </View>
  );
}

const SmallGap = () => <View style={styles.smallGap} />;

/** External transfers, with the accounts at other banks to which they may go. */
export function ExternalAccounts({ form }: { form: AccessFormState }) {
  const describePermission = useTranslatedPermission();
  const { canTransferOut, externalAccounts, canAddExternalAccounts } = form.choices;
  return (
    <>
      <Checkbox
        label={describePermission(MODEL_STR_NAMES.ACH_TRANSFER)}
        selected={canTransferOut}
        onChange={form.toggleTransfers}
      />
      {form.areExternalAccountsListed && externalAccounts.length > 0 && (
        <MultipleSelectList
          options={externalAccounts}
          onChange={form.toggleExternalAccount}
          ItemSeparatorComponent={SmallGap}
          contentContainerStyle={styles.accounts}
        />
      )}
      {canTransferOut && <DailyLimitInput limit={form.limits.ach_push} currency="$" />}
      <RowEnd hasLimit={canTransferOut} />
      {isAddingExternalAccountsOffered(form.choices) && (
        <>
          <Checkbox
            label={describePermission(MODEL_STR_NAMES.EXTERNAL_ACCOUNT)}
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
  const { t } = useL10n();
  const describePermission = useTranslatedPermission();
  const { canSendWires } = form.choices;
  const hasTemplates = useFeature().featureEquals('wire_templates', 'fedwire');
  return (
    <>
      <View style={styles.row}>
        <View style={styles.label}>
          <Checkbox
            label={
              hasTemplates
                ? t('access-manager-label-all-wires', 'Full access to wire capabilities')
                : describePermission(MODEL_STR_NAMES.WIRE_TRANSACTION)
            }
            selected={canSendWires}
            onChange={form.toggleWires}
          />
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
      {canSendWires && <DailyLimitInput limit={form.limits.wire} />}
      <RowEnd hasLimit={canSendWires} />
    </>
  );
}

export function AchPayments({ form }: { form: AccessFormState }) {
  const { t } = useL10n();
  const { canSendAchPayments } = form.choices;
  return (
    <>
      <Checkbox
        label={t('access-manager-label-ach-payments', 'Send ACH Payments')}
        selected={canSendAchPayments}
        onChange={form.toggleAchPayments}
      />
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
