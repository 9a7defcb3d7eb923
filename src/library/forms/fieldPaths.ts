import { isPlainRecord } from '../memo/reuseEqualParts';

/** Returns the value at a path such as "amount" or "address.city". */
export function getIn(record: object, path: string) {
  return path.split('.').reduce((value, name) => value?.[name], Object(record));
}

/** Returns a copy with a new value at the path, or the same record if nothing changes. Undefined removes the field. */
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

/** Returns an object with the same fields, all of them true. */
export function setAllTrue(values: object): object {
  return Object.fromEntries(
    Object.entries(values).map(([name, value]) => [name, isPlainRecord(value) ? setAllTrue(value) : true]),
  );
}
