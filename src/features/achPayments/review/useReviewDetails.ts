/*
 * Turns the values of the ACH payment form, together with the selected recipient, account and
 * company, into translated pairs of header and value, grouped into sections. The hooks run first,
 * then a guard ends the function if a required value is missing. After that, `row` turns a value
 * into an array of zero or one rows, so that empty values vanish when the arrays are spread into a
 * section.
 */
import { useL10n } from '@/l10n';
import { entities, formatUtils, modules, useAccount, useInstitution, useIsACHDualApprovalRequired } from '@/library';
import { useTranslatedFrequency } from '@/ui/selectors';

interface ReviewSection {
  header: string;
  rows: { header: string; value: string }[];
}

/** Returns the sections of the review, without empty rows. Undefined if the payment is incomplete. */
export function useReviewDetails(): ReviewSection[] | undefined {
  const { t } = useL10n();
  const translateFrequency = useTranslatedFrequency();
  const { values } = modules.achPayments.ACHPaymentForm.useForm();
  // The labels don't follow these names: `description` is shown as "Memo", and `memo` as "Note".
  const { secCode, amount, description, entryDesc, memo } = values;
  const recipient = entities.recipients.useSelectedRecipient();
  const account = useAccount(values.fromAccount);
  const company = entities.achCompanies.useACHCompany();
  const needsApproval = useIsACHDualApprovalRequired();
  const nextCutoff = useInstitution()?.ach_next_cutoff;
  // React needs the same hooks in each render, so this return has to stay below them. An amount of
  // 0 counts as missing too.
  if (!recipient || !account || !amount || !secCode) {
    return undefined;
  }

  // Keeps a row visible although its value is missing. Without this text, `row` would drop it.
  const unknown = t('ach-payment-review-unknown', 'Unknown');
  const destination = recipient.ach_destination;
  const { isVisible, frequency, ends, untilDate } = values.recurringRule;
  const firstDay = formatUtils.americanDate(modules.achPayments.findFirstPaymentDay(values, nextCutoff));
  // If this is undefined, the schedule has no total. For example, 3 payments of 500 give the
  // header "3 payments total" and the value `currency(1500)`, while a count of 1 uses the
  // singular.
  const count = modules.achPayments.calculateTotalPayments(values, nextCutoff);

  // An empty string counts as no value, which is how the end date disappears unless the rule ends
  // "on" a date.
  const row = (id: string, english: string, value: string | null | undefined) =>
    value ? [{ header: t(id, english), value }] : [];
  const schedule = {
    header: t('ach-payment-review-payment-schedule-header', 'Payment schedule'),
    rows: [
      ...row('ach-payment-review-start-date', 'Start date', firstDay),
      ...row('ach-payment-review-frequency', 'Frequency', translateFrequency(frequency)),
      ...row('ach-payment-review-end-date', 'End date', ends === 'on' ? formatUtils.americanDate(untilDate) : ''),
      ...(count === undefined
        ? []
        : [
            {
              header: `${count} ${t('ach-payment-review-payments-total', count === 1 ? 'payment total' : 'payments total', { count })}`,
              value: formatUtils.currency(count * amount),
            },
          ]),
    ],
  };
  // Only a one-time payment for today is sent upon approval. A scheduled payment keeps its start date.
  const isUponApproval = needsApproval && modules.achPayments.getIsOneTimePaymentForToday(values, nextCutoff);
  const sendDate = isUponApproval ? t('pending-table-one-time-payment', 'Upon approval') : firstDay;
  const sections = [
    {
      header: t('ach-payment-review-payment-details-header', 'Payment details'),
      rows: [
        ...row('ach-payment-review-from', 'From', account.getShortDescription(false)),
        ...row('ach-payment-review-memo', 'Memo', description),
        ...row('ach-payment-review-date', 'Send date', sendDate),
        ...row(
          'ach-payment-review-transaction-type',
          'Transaction type',
          t('ach-payment-review-sec-code', `${secCode} payment`, { secCode }),
        ),
        ...row('ach-payment-review-entry-desc', 'Entry description', entryDesc),
        ...row('ach-payment-review-company-name', 'Company name', company?.company_name || unknown),
        ...row('ach-payment-review-company-id', 'Company ID', company?.company_id || unknown),
      ],
    },
    {
      header: t('ach-payment-review-recipient-details-header', 'Recipient details'),
      rows: [
        ...row('ach-payment-review-recipient', 'Recipient', recipient.name),
        ...row('ach-payment-review-bank', 'Bank', destination?.institution_name || unknown),
        ...row('ach-payment-review-account', 'Account number', destination?.account_number || unknown),
        ...row('ach-payment-review-routing', 'Routing account', destination?.routing_number || unknown),
      ],
    },
    {
      header: t('ach-payment-review-internal-details-header', 'Internal details'),
      rows: row('ach-payment-review-note', 'Note', memo),
    },
  ];
  // The schedule comes first, but only if the recurring rule is visible. Without a memo, the
  // internal details have no rows, so their header is dropped as well.
  return [...(isVisible ? [schedule] : []), ...sections].filter(({ rows }) => rows.length > 0);
}
