/*
 * Turns the configuration of an alert type into its inputs. The form and the list of fields are
 * both looked up by the alert key, and the field's name then selects the input. An adapter
 * translates between the form's value and the props of that input, so the inputs don't know about
 * the form.
 */
import { useL10n } from '@/l10n';
import { type Form, modules } from '@/library';
import { formAdapters } from '@/ui/forms/formAdapters';
import { MulitWeekdaySelect } from '@/ui/inputs/choices/MultiWeekdaySelect';
import { DeliveryChannels } from '../channels/DeliveryChannels';
import { AccountSelector } from '../fields/AccountSelector';
import { OptionalAmountInput } from '../fields/OptionalAmountInput';
import { DueDateSelector } from './DueDateSelector';

type AlertForm = Form<modules.alerts.AlertValues>;

export function AlertRowFields({ alertKey }: { alertKey: string }) {
  const form = modules.alerts.useAlertFormFromKey(alertKey);
  const fields = modules.alerts.useAlertConfiguration(alertKey);
  return fields.map((field) => <AlertField key={field.fieldKey} field={field} form={form} />);
}

/**
 * The adapter's props are spread last, so they win over a title or label of the same name. A new
 * field name needs a case here to get an input.
 */
function AlertField({ field, form }: { field: modules.alerts.AlertFieldConfiguration; form: AlertForm }) {
  const { fieldName, fieldLabel: label, fieldSectionTitle: title } = field;
  switch (fieldName) {
    case 'transactionQuery':
    case 'thresholdAmount':
      return <OptionalAmountInput title={title} label={label} {...formAdapters.amountInput(form, fieldName)} />;
    case 'deliveryChannels':
      return <DeliveryChannels title={title} {...formAdapters.alertDelivery(form, fieldName)} />;
    case 'rrule':
      return <MulitWeekdaySelect title={title} {...formAdapters.rruleString(form, fieldName)} />;
    case 'subscribedAccounts':
      return <AlertAccounts title={title} form={form} />;
    case 'reminderDaysOffset':
      return <DueDateSelector title={title} label={label} {...formAdapters.select(form, fieldName)} />;
  }
}

/**
 * A component of its own, because it needs a hook and derives an error that the other fields don't
 * have.
 */
function AlertAccounts({ title, form }: { title?: string; form: AlertForm }) {
  const { t } = useL10n();
  // A selection that isn't set counts as empty, so it shows the error as well.
  const { selectedAccounts = [], onSelect } = formAdapters.accountSelector(form, 'subscribedAccounts');
  // The error follows directly from the current selection. It appears as soon as the last account
  // is deselected and goes away with the next choice.
  const hasNone = selectedAccounts.length === 0;
  return (
    <AccountSelector
      title={title}
      selectedAccounts={selectedAccounts}
      onSelect={onSelect}
      error={
        hasNone ? t('alerts-error-no-accounts', 'Choose an account, or this alert has nothing to watch.') : undefined
      }
    />
  );
}
