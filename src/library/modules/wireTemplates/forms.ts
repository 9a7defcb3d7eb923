import { mixed, number, object, string } from 'yup';
import type { FedwireTemplateRecord } from '../../entities/fedwireTemplates';
import { createForm } from '../../forms/createForm';
import { type Cents, zeroCents } from '../../utils/money';

const REQUIRED = 'Required';
const NO_NUMBER = 'Please enter a number.';
const MAX_MEMO_LENGTH = 140;

const memoRule = string().max(MAX_MEMO_LENGTH, `Memo cannot exceed ${MAX_MEMO_LENGTH} characters`);

/** The ways to send a wire. */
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
  /** The record of that id, which says what is left to fill in. */
  fedwireTemplate?: FedwireTemplateRecord;
  /** The institution names no reasons for wires, so nobody can choose one. */
  hasNoReasons?: boolean;
  amount: Cents;
  memo: string;
  wireReason: string;
}

/** What the sender has to fill in because the template doesn't say it. */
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

/** What the template says is neither asked for nor judged. */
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
  // What is empty here, whoever sends the wire fills in.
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

/** What the member has filled in anew. */
export function findTemplateChanges(before: TemplateValues, after: TemplateValues): Partial<TemplateValues> {
  const isChanged = ([name, value]: [string, unknown]) =>
    (value || undefined) !== (Reflect.get(before, name) || undefined);
  return Object.fromEntries(Object.entries(after).filter(isChanged));
}
