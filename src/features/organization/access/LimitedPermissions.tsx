/*
 * Renders the permissions that move money, each as a checkbox with a daily limit below it. The
 * sections keep no permissions themselves: they read `grants`, `limits` and `externalAccounts`
 * from the form state and send each change back there. Toggling a box that has a limit also calls
 * that limit's `setAmount` without an amount. Typed text takes the path from
 * `FloatingDollarAmount` through `DailyLimitInput` to the same `setAmount`, this time in dollars.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { type Dollars, formatUtils, useFeature } from '@/library';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { Checkbox } from '@/ui/inputs/choices/Checkbox';
import { useTextScale } from '@/ui/inputs/textScale';
import { parseTypedAmount } from '@/ui/inputs/typedAmount';
import { useAmountCursor } from '@/ui/inputs/useAmountCursor';
import { KATextInput } from '@/ui/keyboard';
import { Colors } from '@/ui/theme/Colors';
import { Tooltip } from '@/ui/tooltip';
import { MultipleSelectList } from '../parts/MultipleSelectList';
import { ACH_PAYMENTS_PERM, ACH_TRANSFER_PERM, ADD_EXTERNAL_ACCOUNT_PERM, WIRE_TRANSACTION_PERM } from './permissions';
import type { AccessFormState } from './useAccessForm';
import type { DailyLimit } from './useLimits';
import { useTranslatedPermission } from './useTranslatedPermission';

interface FloatingDollarAmountProps {
  label: string;
  accessibilityLabel: string;
  /**
   * `undefined` leaves the field blank, whereas 0 is formatted like other amounts.
   */
  amount?: Dollars;
  editable: boolean;
  error: string;
  setAmount(amount: Dollars): void;
  onBlur(): void;
}

/** Amount field whose digits enter from the right, as on a cash register. */
function FloatingDollarAmount({ amount, setAmount, ...props }: FloatingDollarAmountProps) {
  const shown = amount === undefined ? '' : formatUtils.currency(amount, { hasDecimal: true });
  // `value` and `onChangeText` follow both spreads, so neither the passed props nor the cursor
  // hook can replace them.
  return (
    <KATextInput
      {...props}
      {...useAmountCursor(shown)}
      value={shown}
      onChangeText={(text) => {
        // The parsed number counts cents but limits are kept in dollars, so 250075 becomes
        // 2500.75. If the text yields `undefined`, the amount is not touched and the controlled
        // field goes on showing the old one.
        const cents = parseTypedAmount(text);
        if (cents !== undefined) {
          setAmount(cents / 100);
        }
      }}
      unEditableStyle={styles.unchanged}
      keyboardType="number-pad"
      returnKeyType="done"
    />
  );
}

interface DailyLimitInputProps {
  /** The permission that the limit applies to, for the field's accessibility label. */
  permission: string | undefined;
  limit: DailyLimit;
  /** Currency symbol in the error message. */
  currency?: string;
}

function DailyLimitInput({ permission, limit, currency = '' }: DailyLimitInputProps) {
  const { t } = useL10n();
  const { amount, editable, setAmount, organizationLimit, isTooHigh, isMissing } = limit;
  // Set on blur and cleared by typing, so a limit that was just switched on isn't reported as
  // missing before the user has had a chance to fill it in.
  const [wasLeftEmpty, setWasLeftEmpty] = useState(false);
  const scale = useTextScale();
  const label = t('access-manager-label-daily-limit', 'Daily limit');
  const maximum = `${currency}${organizationLimit}`;
  // The width grows with the text scale, 300 at a scale of 1.5, but `maxWidth` holds it to the
  // space available. Of the two errors the missing limit takes precedence, and the empty string at
  // the end means that there is no error.
  return (
    <View style={[styles.limit, { width: 200 * scale }]}>
      <FloatingDollarAmount
        label={label}
        accessibilityLabel={`${label}, ${permission}`}
        amount={isMissing ? undefined : amount}
        editable={editable}
        error={
          (wasLeftEmpty && t('access-manager-error-limit-missing', 'Limit must be set.')) ||
          (isTooHigh && t('access-manager-error-limit-too-high', `Cannot exceed ${maximum}`, { maximum })) ||
          ''
        }
        setAmount={(typed) => {
          // Removes the message on the first valid input. The next blur decides again from
          // `isMissing`.
          setWasLeftEmpty(false);
          setAmount(typed);
        }}
        onBlur={() => setWasLeftEmpty(isMissing)}
      />
    </View>
  );
}

/** Line below a permission, with a field for its daily limit if the permission is selected. */
function PermissionRowFooter(props: DailyLimitInputProps) {
  // While the permission has no limit to set, only the separator remains. The field is unmounted
  // then, which also forgets `wasLeftEmpty`, so ticking the box again starts without an error.
  const { isLimited } = props.limit;
  return (
    <>
      {isLimited && <DailyLimitInput {...props} />}
      <ItemSeparator style={isLimited && styles.closeRule} />
    </>
  );
}

/**
 * Defined at module level to stay the same component between renders. An inline function would be
 * a new type each time and remount the gaps.
 */
const SmallGap = () => <View style={styles.smallGap} />;

/** Checkboxes for external transfers, and for the external accounts that can receive them. */
export function ExternalAccounts({ form: { grants, externalAccounts, limits } }: { form: AccessFormState }) {
  const describePermission = useTranslatedPermission();
  const transfers = describePermission(ACH_TRANSFER_PERM.model_str);
  const { externalAccountOptions } = externalAccounts;
  // Goes through `externalAccounts.onChangeCheck`, where the other boxes call `grants.toggle`,
  // because this box also governs the list of external accounts. The limit that belongs to it is
  // `ach_push`.
  const toggleTransfers = () => {
    externalAccounts.onChangeCheck();
    limits.ach_push.setAmount();
  };
  // The account list needs both the form's consent and at least one account. The box for adding
  // accounts has no limit of its own and is shown only while `isAddingOffered` holds. `buildRole`
  // checks its own condition again, so a tick that remains after the box is hidden isn't granted.
  return (
    <>
      <Checkbox {...grants.describe(ACH_TRANSFER_PERM, transfers)} onChange={toggleTransfers} />
      {externalAccounts.displayExternalList && externalAccountOptions.length > 0 && (
        <MultipleSelectList
          options={externalAccountOptions}
          onChange={externalAccounts.toggleAccount}
          ItemSeparatorComponent={SmallGap}
          contentContainerStyle={styles.accounts}
        />
      )}
      <PermissionRowFooter permission={transfers} limit={limits.ach_push} currency="$" />
      {externalAccounts.isAddingOffered && (
        <>
          <Checkbox
            {...grants.describe(ADD_EXTERNAL_ACCOUNT_PERM, describePermission(ADD_EXTERNAL_ACCOUNT_PERM.model_str))}
            onChange={() => grants.toggle(ADD_EXTERNAL_ACCOUNT_PERM)}
          />
          <ItemSeparator />
        </>
      )}
    </>
  );
}

export function Wire({ form: { grants, limits } }: { form: AccessFormState }) {
  const { t } = useL10n();
  const describePermission = useTranslatedPermission();
  // The setting changes the label and adds the tooltip, nothing more: the box toggles
  // `WIRE_TRANSACTION_PERM` in both cases.
  const hasTemplates = useFeature().featureEquals('wire_templates', 'fedwire');
  const label = hasTemplates
    ? t('access-manager-label-all-wires', 'Full access to wire capabilities')
    : describePermission(WIRE_TRANSACTION_PERM.model_str);
  // Permission and limit must be changed as a pair, since `isRoleComplete` demands a wire limit
  // above 0 as soon as wires are ticked for a collaborator.
  const onToggleWire = () => {
    grants.toggle(WIRE_TRANSACTION_PERM);
    limits.wire.setAmount();
  };
  return (
    <>
      <View style={styles.row}>
        <View style={styles.label}>
          <Checkbox {...grants.describe(WIRE_TRANSACTION_PERM, label)} onChange={onToggleWire} />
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
      <PermissionRowFooter permission={label} limit={limits.wire} />
    </>
  );
}

export function AchPayments({ form: { grants, limits } }: { form: AccessFormState }) {
  const { t } = useL10n();
  const label = t('access-manager-label-ach-payments', 'Send ACH Payments');
  // ACH payments are limited by `unverified_ach_push`, not by the `ach_push` of external
  // transfers. `isRoleComplete` pairs them in the same way, so mixing up the keys would leave the
  // wrong limit required.
  const onToggleAchPayments = () => {
    grants.toggle(ACH_PAYMENTS_PERM);
    limits.unverified_ach_push.setAmount();
  };
  return (
    <>
      <Checkbox {...grants.describe(ACH_PAYMENTS_PERM, label)} onChange={onToggleAchPayments} />
      <PermissionRowFooter permission={label} limit={limits.unverified_ach_push} />
    </>
  );
}

/**
 * Shared by the account list and the limit field, so that both line up below their checkbox.
 */
const INDENT = 28;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { flexShrink: 1 },
  accounts: { marginLeft: INDENT, marginTop: 12 },
  smallGap: { height: 4 },
  limit: { maxWidth: '100%', marginTop: 12, paddingLeft: INDENT },
  closeRule: { marginTop: 0 },
  // While the form is saved, the disabled field keeps its colour. A brief change to grey would flicker.
  unchanged: { color: Colors.DARK_GREY },
});
