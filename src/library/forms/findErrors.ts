import { type AnyObjectSchema, ValidationError } from 'yup';
import { isPlainRecord } from '../memo/reuseEqualParts';
import { getIn, setIn } from './fieldPaths';

/** Replaces empty strings with undefined, because the schema only treats undefined fields as missing. */
function omitEmptyTexts(value: unknown): unknown {
  if (Array.isArray(value)) {
    return value.map(omitEmptyTexts);
  }
  if (isPlainRecord(value)) {
    return Object.fromEntries(Object.entries(value).map(([name, member]) => [name, omitEmptyTexts(member)]));
  }
  return value === '' ? undefined : value;
}

/** Returns the first error of each field. An error in a list item is assigned to the whole list. */
export async function findErrors(values: object, schema: AnyObjectSchema | undefined): Promise<object> {
  try {
    await schema?.validate(omitEmptyTexts(values), { abortEarly: false });
    return {};
  } catch (error) {
    if (!ValidationError.isError(error)) {
      throw error;
    }
    const found = error.inner.length > 0 ? error.inner : [error];
    return found.reduce((errors, { path = '', message }) => {
      const [field = ''] = path.split('[');
      return getIn(errors, field) ? errors : setIn(errors, field, message);
    }, {});
  }
}
