type Read<Value> = (value: unknown) => Value;

type IdName = 'id' | 'uuid' | `${string}_id` | `${string}_uuid` | `${string}Id`;

/** Amounts of money are told by their unit, and ids by their names. Other texts may hold an id too. */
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
 * The word for a member's type. A list holds the word for its entries, as does a map under "*", and a record with an
 * interface has a reader.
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

/** Servers write texts of digits as numbers too, and numbers as texts. Here each has one form. */
function convertType(field: keyof typeof TYPE_CHECKS, value: unknown): unknown {
  if (TYPE_CHECKS[field] === isText && typeof value === 'number') {
    return String(value);
  }
  return TYPE_CHECKS[field] === isNumber && typeof value === 'string' && NUMERIC.test(value) ? Number(value) : value;
}

const NUMERIC = /^-?\d+(\.\d+)?$/;

/** Gives the very same list unless an entry had to change or go. */
function readList(field: AnyField, list: unknown[]): unknown[] {
  const entries = list.map((entry) => readField(field, entry)).filter((entry) => entry !== undefined);
  return entries.length === list.length && entries.every((entry, index) => entry === list[index]) ? list : entries;
}

/** Gives the very same map unless an entry had to change or go. */
function readMap(field: AnyField, map: Record<string, unknown>): Record<string, unknown> {
  const entries = Object.entries(map).map(([key, entry]) => [key, readField(field, entry)] as const);
  return entries.every(([key, entry]) => entry === map[key])
    ? map
    : Object.fromEntries(entries.filter(([, entry]) => entry !== undefined));
}

/** A reader may also have put its record in order, and it tells itself of what that record lacks. */
function isMissing(field: AnyField, given: unknown, member: unknown): boolean {
  const count = (entries: unknown) => Object.keys(Object(entries)).length;
  return member === undefined || (typeof field === 'object' && count(member) < count(given));
}

/** Nothing when the value doesn't fit. */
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
 * Makes the function that checks a record where it enters: in a reply, and in what was stored on the device. Describe
 * the members as its interface does, with a question mark after those that may be absent:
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
 * `{ '*': validateCard }` describes a map of cards, such as a slice keeps by id. A "text" or an "id" may arrive as a number and
 * is kept as a text, and a "number" or an "amount" of money the other way round.
 *
 * A "label" is a text that members only read: where the bank gives none, the record has an empty one.
 *
 * A member of a wrong type is dropped if it may be absent. Otherwise the record is refused: the function throws, so
 * that its request fails, and where the record is a member or an entry of something larger, it alone is dropped. A reply
 * is a record too: `createRecordReader<CardsReply>({ cards: [validateCard] })`, called first thing in `onData`.
 * Null becomes undefined, so that whoever reads the record can fill in for it, and still takes the place of what was known
 * before. Members that the interface doesn't know stay as they are.
 */
export function createRecordReader<Shape extends object>(fields: Fields<Shape>): Read<Shape> {
  const members = Object.entries<AnyField>(fields).map(([key, field]) => {
    const name = key.replace('?', '');
    return { name, field, isOptional: name !== key };
  });
  const reported = new Set<string>();
  const report = (name: string) => {
    // Once is enough: a list that is polled may be full of them.
    if (!reported.has(name)) {
      reported.add(name);
      console.warn(`A record arrived with an improper ${name}.`);
    }
  };
  return (value) => {
    if (!isRecord(value)) {
      throw new Error('What arrived is no record.');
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
        throw new Error(`The record that arrived has no proper ${name}.`);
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
