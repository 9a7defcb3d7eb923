import { mixed, number, object, string } from 'yup';
import type { FedwireTemplateRecord } from '../../entities/fedwireTemplates';
import { createForm } from '../../forms/createForm';
import { type Cents, zeroCents } from '../../utils/money';

const REQUIRED = 'Required';
const NO_NUMBER = 'Please enter a number.';
const MAX_MEMO_LENGTH = 140;

const memoRule = string().max(MAX_MEMO_LENGTH, `Memo cannot exceed ${MAX_MEMO_LENGTH} characters`);

export const METHOD_OPTIONS = [
  { id: 'freeform', label: 'Send without a template' },
  { id: 'template', label: 'Send via template' },
] as const;

type WireMethod = (typeof METHOD_OPTIONS)[number]['id'];

const noMethod: { method: WireMethod | '' } = { method: '' };

export const methodSelectorForm = createForm({
  initialValues: noMethod,
  validationSchema: object({ method: string().required(REQUIRED) }),
});

export interface TemplateWireValues {
  fedwireTemplateId: string;
  /** Record of the selected template. It determines which fields are required. */
  fedwireTemplate?: FedwireTemplateRecord;
  /** True if the institution has no list of wire reasons, so the member can't select one. */
  hasNoReasons?: boolean;
  amount: Cents;
  memo: string;
  wireReason: string;
}

/** Returns which fields the sender has to fill in, because the template contains no value for them. */
export function findMissingDetails(
  { amount, memo, wire_reason }: Partial<FedwireTemplateRecord> = {},
  hasNoReasons = false,
) {
  return { requiresAmount: !amount, requiresMemo: !memo, requiresWireReason: !wire_reason && !hasNoReasons };
}

export const emptyWire: TemplateWireValues = {
  fedwireTemplateId: '',
  fedwireTemplate: undefined,
  amount: zeroCents,
  memo: '',
  wireReason: '',
};

/** Only fields without a value in the template are required and validated. */
export const templateWireSchema = object({
  fedwireTemplateId: string().required(REQUIRED),
  fedwireTemplate: mixed().required(REQUIRED),
  amount: number().when('fedwireTemplate', ([template], rule) =>
    findMissingDetails(template).requiresAmount
      ? rule.typeError(NO_NUMBER).integer(NO_NUMBER).positive('Please enter a positive amount.').required(REQUIRED)
      : rule,
  ),
  memo: string().when('fedwireTemplate', ([template], rule) =>
    findMissingDetails(template).requiresMemo ? memoRule.required(REQUIRED) : rule,
  ),
  wireReason: string().when(['fedwireTemplate', 'hasNoReasons'], ([template, hasNoReasons], rule) =>
    findMissingDetails(template, hasNoReasons).requiresWireReason ? rule.required(REQUIRED) : rule,
  ),
});

export const sendViaTemplateForm = createForm({ initialValues: emptyWire, validationSchema: templateWireSchema });

export interface TemplateValues {
  wireRecipientId: string;
  name: string;
  sourceAccountId: string;
  // If one of the following fields is empty, the sender of each wire fills it in.
  wireReason: string;
  amount?: Cents;
  memo: string;
}

const emptyTemplate: TemplateValues = {
  wireRecipientId: '',
  name: '',
  sourceAccountId: '',
  wireReason: '',
  amount: undefined,
  memo: '',
};

export const upsertTemplateForm = createForm({
  initialValues: emptyTemplate,
  validationSchema: object({
    wireRecipientId: string().required(REQUIRED),
    name: string().required(REQUIRED),
    sourceAccountId: string().required(REQUIRED),
    wireReason: string(),
    amount: number().typeError(NO_NUMBER).integer(NO_NUMBER),
    memo: memoRule,
  }),
});

export function transformApiTemplateToForm(template: FedwireTemplateRecord): TemplateValues {
  const { recipient, name, source_account, wire_reason, amount, memo } = template;
  return {
    wireRecipientId: recipient ?? '',
    name: name ?? '',
    sourceAccountId: source_account ?? '',
    wireReason: wire_reason ?? '',
    amount: amount || undefined,
    memo: memo ?? '',
  };
}

/** Returns the fields that differ from `before`, with their new values. */
export function findTemplateChanges(before: TemplateValues, after: TemplateValues): Partial<TemplateValues> {
  const isChanged = ([name, value]: [string, unknown]) =>
    (value || undefined) !== (Reflect.get(before, name) || undefined);
  return Object.fromEntries(Object.entries(after).filter(isChanged));
}
