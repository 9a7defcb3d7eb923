type Read<Value> = (value: unknown) => Value;

type IdName = 'id' | 'uuid' | `${string}_id` | `${string}_uuid` | `${string}Id`;

/** The words that describe a field's type, such as 'amount' for money, or 'id' for text in a field named `card_id`. */
type Word<Value, Name> = [Value] extends [string]
  ? 'id' | (Name extends IdName ? never : 'text' | 'label')
  : [Value] extends [number]
    ? 'unit' extends keyof Value
      ? 'amount'
      : 'number'
    : [Value] extends [boolean]
      ? 'flag'
      : [Value] extends [string | number]
        ? 'text or number'
        : [Value] extends [readonly (infer Entry)[]]
          ? [Field<Entry>]
          : string extends keyof Value
            ? 'record' | { '*': Field<Value[keyof Value]> }
            : never;

/**
 * The description of a field: a word for its type, `[description]` for an array, `{ '*': description }` for a map, or
 * the reader of a nested record.
 */
type Field<Value, Name = unknown> = Read<Value> | (unknown extends Value ? 'anything' : Word<NonNullable<Value>, Name>);

type FieldName<Name, Value> = Name extends string
  ? string extends Name
    ? never
    : undefined extends Value
      ? `${Name}?`
      : null extends Value
        ? `${Name}?`
        : Name
  : never;

type Fields<Shape> = { [Name in keyof Shape as FieldName<Name, Shape[Name]>]-?: Field<Shape[Name], Name> };

type AnyField = keyof typeof TYPE_CHECKS | Read<unknown> | [AnyField] | { '*': AnyField };

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

const isText = (value: unknown) => typeof value === 'string';
const isNumber = (value: unknown) => typeof value === 'number';

const TYPE_CHECKS = {
  anything: () => true,
  text: isText,
  label: isText,
  id: isText,
  number: isNumber,
  amount: isNumber,
  flag: (value: unknown) => typeof value === 'boolean',
  'text or number': (value: unknown) => typeof value === 'string' || typeof value === 'number',
  record: isRecord,
};

/** Converts numbers to text and numeric text to numbers, because servers mix the two. */
function convertType(field: keyof typeof TYPE_CHECKS, value: unknown): unknown {
  if (TYPE_CHECKS[field] === isText && typeof value === 'number') {
    return String(value);
  }
  return TYPE_CHECKS[field] === isNumber && typeof value === 'string' && NUMERIC.test(value) ? Number(value) : value;
}

const NUMERIC = /^-?\d+(\.\d+)?$/;

/** Returns the same array, unless an entry was converted or dropped. */
function readList(field: AnyField, list: unknown[]): unknown[] {
  const entries = list.map((entry) => readField(field, entry)).filter((entry) => entry !== undefined);
  return entries.length === list.length && entries.every((entry, index) => entry === list[index]) ? list : entries;
}

/** Returns the same object, unless an entry was converted or dropped. */
function readMap(field: AnyField, map: Record<string, unknown>): Record<string, unknown> {
  const entries = Object.entries(map).map(([key, entry]) => [key, readField(field, entry)] as const);
  return entries.every(([key, entry]) => entry === map[key])
    ? map
    : Object.fromEntries(entries.filter(([, entry]) => entry !== undefined));
}

/** True if a value or some of its entries were dropped. A nested record reports its dropped fields itself. */
function isMissing(field: AnyField, given: unknown, member: unknown): boolean {
  const count = (entries: unknown) => Object.keys(Object(entries)).length;
  return member === undefined || (typeof field === 'object' && count(member) < count(given));
}

/** Returns undefined if the value doesn't match the field's type. */
function readField(field: AnyField, value: unknown): unknown {
  if (Array.isArray(field)) {
    return Array.isArray(value) ? readList(field[0], value) : undefined;
  }
  if (typeof field === 'string') {
    const unified = convertType(field, value);
    return TYPE_CHECKS[field](unified) ? unified : undefined;
  }
  if (typeof field === 'object') {
    return isRecord(value) ? readMap(field['*'], value) : undefined;
  }
  try {
    return field(value);
  } catch {
    return undefined;
  }
}

/**
 * Returns a function that validates a record from a response or from persisted state. Describe the fields as in the
 * interface, with a question mark after the names of optional fields:
 *
 *     interface CardRecord { id: string; limit?: Cents; is_locked?: boolean; tags?: string[]; owner?: OwnerRecord }
 *
 *     export const readCard = createRecordReader<CardRecord>({
 *       id: 'id',
 *       'limit?': 'amount',
 *       'is_locked?': 'flag',
 *       'tags?': ['text'],
 *       'owner?': readOwner,
 *     });
 *
 * `{ '*': readCard }` describes an object with cards as values, such as a slice's cards by id.
 *
 * - "text" and "id" convert numbers to text. "number" and "amount" convert numeric text to numbers.
 * - "label" is for text that is only displayed. If the field is missing, it becomes an empty text.
 * - An invalid optional field is dropped. An invalid required field makes the function throw an error, so that the
 *   request fails. In a nested record or list, only the invalid record is dropped.
 * - null becomes undefined. The field itself is kept, so that it overwrites the stored value.
 * - Unknown fields are kept.
 *
 * Response bodies are records too: `createRecordReader<CardsReply>({ cards: [readCard] })`.
 */
export function createRecordReader<Shape extends object>(fields: Fields<Shape>): Read<Shape> {
  const members = Object.entries<AnyField>(fields).map(([key, field]) => {
    const name = key.replace('?', '');
    return { name, field, isOptional: name !== key };
  });
  const reported = new Set<string>();
  const report = (name: string) => {
    // Reports each field only once, because a polled list may contain many invalid records.
    if (!reported.has(name)) {
      reported.add(name);
      console.warn(`The field "${name}" of a record is invalid.`);
    }
  };
  return (value) => {
    if (!isRecord(value)) {
      throw new Error('The value is not a record.');
    }
    let record = value;
    for (const { name, field, isOptional } of members) {
      const given = value[name] ?? undefined;
      if (value[name] === null && field !== 'anything') {
        record = { ...record, [name]: undefined };
      }
      const read = given === undefined ? undefined : readField(field, given);
      const member = read ?? (field === 'label' ? '' : undefined);
      if (member === undefined && !isOptional) {
        throw new Error(`The required field "${name}" of a record is missing or invalid.`);
      }
      if (member !== given) {
        if (given !== undefined && isMissing(field, given, read)) {
          report(name);
        }
        const { [name]: _improper, ...others } = record;
        record = member === undefined ? others : { ...others, [name]: member };
      }
    }
    return record as Shape;
  };
}
