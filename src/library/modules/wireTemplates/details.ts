/*
 * Turns a template from the store into the texts shown for it, once for the template's own details
 * and once for the summary before a wire is sent. Both hooks resolve the template, its recipient
 * and its account together through one selector, and look up their labels by translation id. The
 * summary also reads the send form, the institution and the approval setting, which together
 * decide its rows, button and disclosure.
 */
import { useSelector } from 'react-redux';
import { useInstitution } from '../../entities/institution';
import { useIsDualApprovalRequired } from '../../entities/user/hooks';
import { useLibrary } from '../../provider/useLibrary';
import { currency } from '../../utils/moneyText';
import { sendViaTemplateForm } from './forms';
import { type StateWithWireTemplates, selectFedwireTemplateDetails } from './selectors';

function useTranslate() {
  const translations = useLibrary('translations');
  return (id: string, english: string, values?: Record<string, string>) => translations.getString(id, values, english);
}

function useTemplateById(templateId: string) {
  return useSelector((state: StateWithWireTemplates) => selectFedwireTemplateDetails(state, templateId));
}

/** Returns undefined if the template's recipient or account isn't in the store. */
export function useTemplateDetails(templateId: string) {
  const translate = useTranslate();
  const resolved = useTemplateById(templateId);
  if (!resolved) {
    return undefined;
  }
  const { template, recipient, account } = resolved;
  const { name, amount, memo, wire_reason, version_id } = template;
  // Each part between commas gets its own row, trimmed below: '1 Main St, Springfield' becomes '1
  // Main St' and 'Springfield'.
  const addressLines = recipient.address.toString().split(',');
  // Missing values stay in `rows` as empty entries, unlike in `toReviewRows`, so whoever renders
  // them has to expect undefined or null. An amount of 0 counts as missing.
  return {
    title: name ?? '',
    subheader: recipient.name,
    templateDetails: {
      header: translate('wire-template-title-template-details', 'Template details'),
      rows: [amount ? currency(amount) : undefined, memo, wire_reason, account.getShortDescription(false)],
    },
    recipientDetails: {
      header: translate('wire-template-title-recipient-details', 'Recipient details'),
      rows: [recipient.name, ...addressLines.map((line) => line.trim())],
    },
    bankDetails: {
      header: translate('wire-template-label-bank-details', 'Bank details'),
      rows: [recipient.bankDetails],
    },
    versionId: version_id,
  };
}

interface ReviewRow {
  header: string;
  value: string;
}

/**
 * Falsy values, including 0 and the empty string, produce no row, which lets callers write
 * conditions as `condition && value`. The labels are object keys: two labels with the same
 * translation within one record would merge into a single row with the later value.
 */
function toReviewRows(values: Record<string, string | number | false | null | undefined>): ReviewRow[] {
  return Object.entries(values).flatMap(([header, value]) => (value ? { header, value: String(value) } : []));
}

/**
 * The URL is in the English text and also among the placeholder values, so that a translated text
 * can insert it too.
 */
function createTermsText(translate: ReturnType<typeof useTranslate>, termsUrl: string, isApprovalRequired: boolean) {
  return isApprovalRequired
    ? translate(
        'wire-template-disclosure-submit',
        `By submitting, you acknowledge that you agree to the terms of the [electronic funds transfer agreement.](${termsUrl})`,
        { termsUrl },
      )
    : translate(
        'wire-template-disclosure-send',
        `By tapping "Send wire" you acknowledge that you agree to the terms of the [electronic funds transfer agreement.](${termsUrl})`,
        { termsUrl },
      );
}

/** Returns undefined if the template's recipient or account isn't in the store. */
export function useReviewDetails() {
  const { fedwireTemplateId, amount, wireReason, memo } = sendViaTemplateForm.useForm().values;
  const { ach_terms_url: termsUrl, wire_display_fee: fee } = useInstitution() ?? {};
  const isApprovalRequired = useIsDualApprovalRequired();
  const translate = useTranslate();
  // The last hook call. The early return has to stay below it, because React needs the same hooks
  // in the same order on each render.
  const resolved = useTemplateById(fedwireTemplateId);
  if (!resolved) {
    return undefined;
  }
  const { template, recipient, account } = resolved;
  const buttonLabel = isApprovalRequired
    ? translate('wire-template-button-submit', 'Submit')
    : translate('wire-template-button-send', 'Send wire');
  const amountLabel = translate('wire-template-label-amount', 'Amount');
  const reasonLabel = translate('wire-template-label-wire-reason', 'Wire reason');
  const memoLabel = translate('wire-template-label-memo', 'Memo');
  // The sections complement each other. If the template has amount 90000 but no memo, the amount
  // appears in the first section and the memo typed by the sender in the second, and neither
  // appears twice.
  const sections = [
    {
      header: template.name ?? '',
      rows: toReviewRows({
        [translate('wire-template-label-recipient-name', 'Recipient name')]: recipient.name,
        [translate('wire-template-label-address', 'Address')]: recipient.address.toString(),
        [translate('wire-template-label-bank-details', 'Bank details')]: recipient.bankDetails,
        [translate('wire-template-label-funding-account', 'Funding account')]: account.getShortDescription(false),
        [amountLabel]: template.amount && currency(template.amount),
        [reasonLabel]: template.wire_reason,
        [memoLabel]: template.memo,
      }),
    },
    {
      header: translate('wire-template-title-additional-details', 'Additional details'),
      // Values of the template take precedence over those in the form.
      rows: toReviewRows({
        [amountLabel]: !template.amount && amount && currency(amount),
        [reasonLabel]: !template.wire_reason && wireReason,
        [memoLabel]: !template.memo && memo,
        [translate('wire-template-label-wire-fee', 'Wire fee')]: fee,
      }),
    },
  ];
  // The second section disappears if the template supplies amount, reason and memo and there is no
  // fee to show.
  return {
    sections: sections.filter(({ rows }) => rows.length > 0),
    disclosure: termsUrl ? createTermsText(translate, termsUrl, isApprovalRequired) : undefined,
    buttonLabel,
  };
}
