import { useSelector } from 'react-redux';
import { useInstitution } from '../../entities/institution';
import { useIsDualApprovalRequired } from '../../entities/user/hooks';
import { currency } from '../../utils/moneyText';
import { sendViaTemplateForm } from './forms';
import { type StateWithWireTemplates, selectFedwireTemplateDetails } from './selectors';

function useResolvedTemplate(templateId: string) {
  return useSelector((state: StateWithWireTemplates) => selectFedwireTemplateDetails(state, templateId));
}

/** What a template's card tells, or nothing while the template names somebody or something that isn't known. */
export function useTemplateDetails(templateId: string) {
  const resolved = useResolvedTemplate(templateId);
  if (!resolved) {
    return undefined;
  }
  const { template, recipient, account } = resolved;
  const { name, amount, memo, wire_reason, version_id } = template;
  const addressLines = recipient.address.toString().split(',');
  return {
    title: name ?? '',
    subheader: recipient.name,
    templateDetails: {
      header: 'Template details',
      rows: [amount ? currency(amount) : undefined, memo, wire_reason, account.getShortDescription(false)],
    },
    recipientDetails: {
      header: 'Recipient details',
      rows: [recipient.name, ...addressLines.map((line) => line.trim())],
    },
    bankDetails: { header: 'Bank details', rows: [recipient.bankDetails] },
    versionId: version_id,
  };
}

interface ReviewRow {
  header: string;
  value: string;
}

/** Rows that have something to say. */
function listRows(values: Record<string, string | number | false | null | undefined>): ReviewRow[] {
  return Object.entries(values).flatMap(([header, value]) => (value ? { header, value: String(value) } : []));
}

/** The whole wire once more, or nothing while the template names somebody or something that isn't known. */
export function useReviewDetails() {
  const { fedwireTemplateId, amount, wireReason, memo } = sendViaTemplateForm.useForm().values;
  const { ach_terms_url: termsUrl, wire_display_fee: fee } = useInstitution() ?? {};
  const isApprovalRequired = useIsDualApprovalRequired();
  const resolved = useResolvedTemplate(fedwireTemplateId);
  if (!resolved) {
    return undefined;
  }
  const { template, recipient, account } = resolved;
  const buttonLabel = isApprovalRequired ? 'Submit' : 'Send wire';
  const action = isApprovalRequired ? 'submitting,' : `tapping "${buttonLabel}"`;
  const sections = [
    {
      header: template.name ?? '',
      rows: listRows({
        'Recipient name': recipient.name,
        Address: recipient.address.toString(),
        'Bank details': recipient.bankDetails,
        'Funding account': account.getShortDescription(false),
        Amount: template.amount && currency(template.amount),
        'Wire reason': template.wire_reason,
        Memo: template.memo,
      }),
    },
    {
      header: 'Additional details',
      // What the template says holds, whatever the form still contains.
      rows: listRows({
        Amount: !template.amount && amount && currency(amount),
        'Wire reason': !template.wire_reason && wireReason,
        Memo: !template.memo && memo,
        'Wire fee': fee,
      }),
    },
  ];
  return {
    sections: sections.filter(({ rows }) => rows.length > 0),
    disclosure: termsUrl
      ? `By ${action} you acknowledge that you agree to the terms of the [electronic funds transfer agreement.](${termsUrl})`
      : undefined,
    buttonLabel,
  };
}
