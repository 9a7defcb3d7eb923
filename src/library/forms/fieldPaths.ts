import { isPlainRecord } from '../memo/reuseEqualParts';

/** What a record holds under a name such as "amount" or "address.city". */
export function getIn(record: object, path: string) {
  return path.split('.').reduce((value, name) => value?.[name], Object(record));
}

/**
 * The record with another value under that name, and with everything else as it was. Undefined takes the name away. What
 * changes nothing gives the same record.
 */
export function setIn<Values extends object>(record: Values, path: string, value: unknown): Values {
  if (getIn(record, path) === value) {
    return record;
  }
  const [name = '', ...rest] = path.split('.');
  const held = getIn(record, name);
  const next = rest.length > 0 ? setIn(isPlainRecord(held) ? held : {}, rest.join('.'), value) : value;
  const changed = { ...record, [name]: next };
  if (next === undefined) {
    Reflect.deleteProperty(changed, name);
  }
  return changed;
}

/** Says of each field, and of each member of a record, that it is so. */
export function setAllTrue(values: object): object {
  return Object.fromEntries(
    Object.entries(values).map(([name, value]) => [name, isPlainRecord(value) ? setAllTrue(value) : true]),
  );
}
