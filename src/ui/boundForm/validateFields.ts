/*
 * Collects the errors of a form by walking its bound elements and checking each against the form's
 * data. An element's own `validate` prop decides alone if there is one; otherwise the field just
 * has to be filled. Whatever that prop returns is reduced to an error or undefined, and undefined
 * keeps the field out of the result.
 */
import type { ReactNode } from 'react';
import { getInputKind } from '@/ui/inputs/inputKind';
import { type BoundElement, listBoundElements, readField } from './boundElements';

/** The errors by field. For a nested form, the value is an object with the errors of its fields. */
export type FieldErrors = Record<string, unknown>;

function getTypeName(type: unknown): string {
  if (typeof type === 'string') {
    return type;
  }
  // `Object` turns null into an empty object, so destructuring can't throw. A `memo` component
  // without its own name keeps the wrapped component in `type`, hence the recursion.
  const { displayName, name, type: inner } = Object(type);
  return displayName || name || (inner ? getTypeName(inner) : '');
}

/**
 * 0 and false count as filled.
 */
function isEmpty(value: unknown): boolean {
  return value === undefined || value === null || value === '';
}

/**
 * An `Error` has no enumerable keys, so its message has to be checked before the empty object that
 * stands for "valid".
 */
function getValidationError(result: unknown): unknown {
  const message = typeof result === 'object' && result !== null && 'message' in result && result.message;
  const isEmptyMap = typeof result === 'object' && result !== null && Object.keys(result).length === 0;
  return message || (!isEmptyMap && result) || undefined;
}

function validateElement({ type, props }: BoundElement, data: object, emptyMessage: string): unknown {
  if (props.validate) {
    return getValidationError(props.validate(data, props.field, getTypeName(type)));
  }
  if (!isEmpty(readField(data, props.field))) {
    return undefined;
  }
  return getInputKind(type) === 'calendar' ? 'Must select date' : emptyMessage;
}

/** Returns the errors by field, or undefined if all fields are valid. */
export function validateFields(children: ReactNode, data: object, emptyMessage: string): FieldErrors | undefined {
  const problems = listBoundElements(children).flatMap((element) => {
    const problem = validateElement(element, data, emptyMessage);
    return problem === undefined ? [] : [[element.props.field, problem] as const];
  });
  // If two elements share a field, the later problem wins.
  return problems.length > 0 ? Object.fromEntries(problems) : undefined;
}
