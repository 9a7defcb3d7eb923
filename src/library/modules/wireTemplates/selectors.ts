/*
 * Joins templates with the recipients and accounts they refer to by id. One selector yields the
 * whole list for choosing a template, the other a single template with everything needed to
 * display it. A template with a dangling reference is left out or yields undefined, so consumers
 * never handle half a result.
 */
import { selectOneAccount } from '../../entities/accounts/selectors';
import {
  type FedwireTemplateRecord,
  selectFedwireTemplates,
  selectOneFedwireTemplate,
} from '../../entities/fedwireTemplates';
import { selectOneWireRecipient, WireRecipient, type WireRecipientRecord } from '../../entities/wires';
import { createDeepEqualSelector } from '../../memo/createDeepEqualSelector';

/**
 * Derived from the parameters of the selectors used here, so it demands exactly the parts of the
 * state that they read.
 */
export type StateWithWireTemplates = Parameters<typeof selectFedwireTemplates>[0] &
  Parameters<typeof selectOneWireRecipient>[0] &
  Parameters<typeof selectOneAccount>[0];

export interface TemplateWithRecipient {
  template: FedwireTemplateRecord;
  recipient: WireRecipientRecord;
}

/**
 * A missing or unparsable date counts as 0 and therefore sorts last. Without the fallback, NaN
 * would reach the comparison and make the order unpredictable.
 */
const readLastUse = ({ last_used }: FedwireTemplateRecord) => (last_used && Date.parse(last_used)) || 0;

/** Last used first. Templates whose recipient no longer exists are omitted. */
export const selectFedwireTemplatesWithRecipients = createDeepEqualSelector(
  [selectFedwireTemplates, ({ wires }: StateWithWireTemplates) => wires.recipients.byId],
  (templates, recipients): TemplateWithRecipient[] =>
    [...templates]
      .sort((one, other) => readLastUse(other) - readLastUse(one))
      .flatMap((template) => {
        const recipient = recipients[template.recipient ?? ''];
        return recipient ? { template, recipient } : [];
      }),
);

/** Returns a template with its recipient and account, or undefined if any of them isn't in the store. */
export const selectFedwireTemplateDetails = createDeepEqualSelector(
  [
    selectOneFedwireTemplate,
    (state: StateWithWireTemplates, id?: string) =>
      selectOneWireRecipient(state, selectOneFedwireTemplate(state, id)?.recipient),
    (state: StateWithWireTemplates, id?: string) =>
      selectOneAccount(state, selectOneFedwireTemplate(state, id)?.source_account),
  ],
  (template, recipient, account) =>
    template && recipient && account
      ? { template, recipient: WireRecipient.deserialize(recipient), account }
      : undefined,
);
