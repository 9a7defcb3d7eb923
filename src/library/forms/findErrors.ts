import { type AnyObjectSchema, ValidationError } from 'yup';
import { isPlainRecord } from '../memo/reuseEqualParts';
import { getIn, setIn } from './fieldPaths';

/** To a rule, a field that was left empty has no value. */
function omitEmptyTexts(value: unknown): unknown {
  if (Array.isArray(value)) {
    return value.map(omitEmptyTexts);
  }
  if (isPlainRecord(value)) {
    return Object.fromEntries(Object.entries(value).map(([name, member]) => [name, omitEmptyTexts(member)]));
  }
  return value === '' ? undefined : value;
}

/** The first thing that is wrong with each field. What is wrong with an item of a list is wrong with the list. */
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
