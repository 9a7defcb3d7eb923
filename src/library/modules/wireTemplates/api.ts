/*
 * Builds the request descriptions for sending a wire from a template and for saving a template;
 * nothing is sent here. A wire refers to its template by id and version, and carries a sender's
 * value only where the template has none of its own.
 */
import type { FedwireTemplateRecord } from '../../entities/fedwireTemplates';
import type { Action } from '../../requests/action';
import { findMissingDetails, type TemplateValues, type TemplateWireValues } from './forms';

type SenderDetails = Pick<TemplateWireValues, 'amount' | 'memo' | 'wireReason'>;

export const API = {
  createWireViaTemplate: (
    idempotencyKey: string,
    template: FedwireTemplateRecord,
    { amount, memo, wireReason }: SenderDetails,
  ): Action => {
    const { requiresAmount, requiresMemo, requiresWireReason } = findMissingDetails(template);
    // Spreading a falsy value adds no key. For a template with amount 90000 and memo 'Rent' but no
    // reason, the payload holds the two ids and the sender's `wire_reason`, even if the form also
    // contains an amount.
    const payload = {
      fedwire_template: template.id,
      version_id: template.version_id,
      ...(requiresWireReason && wireReason && { wire_reason: wireReason }),
      ...(requiresAmount && amount && { amount }),
      ...(requiresMemo && memo && { memo }),
    };
    return {
      url: 'wires/fedwire_templates/',
      options: { method: 'POST', payload, idempotencyKey },
      amountCents: template.amount || amount,
    };
  },
  /** Creates a template if `templateId` is undefined, otherwise edits the existing one. */
  createOrEditTemplate: (values: TemplateValues, templateId: string | undefined): Action => ({
    url: templateId ? `fedwire_templates/${encodeURIComponent(templateId)}/` : 'fedwire_templates/',
    options: {
      method: templateId ? 'PUT' : 'POST',
      payload: {
        name: values.name,
        recipient: values.wireRecipientId,
        source_account: values.sourceAccountId,
        wire_reason: values.wireReason || null,
        amount: values.amount || null,
        memo: values.memo || null,
      },
    },
  }),
};
