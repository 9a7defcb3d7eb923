import {
  Children,
  cloneElement,
  isValidElement,
  type PropsWithChildren,
  type ReactElement,
  type ReactNode,
} from 'react';

/** Written as a method, so that a check may say which data it expects. */
interface Checking {
  /**
   * Says what is wrong with a field: a text, an error, or a map of texts for a form inside the form. Nothing, or something
   * empty, when all is well.
   */
  validate(data: object, field: string, typeName: string): unknown;
}

interface Binding<Label> extends Partial<Checking> {
  /** Stands above the input. */
  label?: Label;
}

interface BoundProperties<Label> extends Binding<Label> {
  field: string;
  /** Never set. Every element takes one, which lets these properties be given to any. */
  key?: undefined;
}

export type BoundElement = ReactElement<Binding<ReactNode> & { field: string; [property: string]: unknown }>;

/**
 * The properties that bind an element to a field of its form: `<VTextInput {...bindField('email', { label: 'Email' })} />`.
 * Without a `validate` the field must be filled in.
 */
export function bindField<Label extends string | ReactElement = string>(
  field: string,
  binding: Binding<Label> = {},
): BoundProperties<Label> {
  return { ...binding, field };
}

function isBoundElement(node: ReactNode): node is BoundElement {
  return isValidElement<{ field?: unknown }>(node) && typeof node.props.field === 'string';
}

/** The bound elements at any depth, in the order of the layout. What is inside of one is its own business. */
export function listBoundElements(children: ReactNode): BoundElement[] {
  return Children.toArray(children).flatMap((child) => {
    if (isBoundElement(child)) {
      return [child];
    }
    return isValidElement<PropsWithChildren>(child) ? listBoundElements(child.props.children) : [];
  });
}

/** The same layout with something else in the place of each bound element. */
export function replaceBoundElements(children: ReactNode, replace: (element: BoundElement) => ReactNode): ReactNode[] {
  const replaced = Children.map(children, (child) => {
    if (isBoundElement(child)) {
      return replace(child);
    }
    if (!isValidElement<PropsWithChildren>(child) || listBoundElements(child.props.children).length === 0) {
      return child;
    }
    return cloneElement(child, undefined, ...replaceBoundElements(child.props.children, replace));
  });
  return replaced ?? [];
}

/** What a record holds under the name of a field, and never what all records have. */
export function readField(record: unknown, field: string): unknown {
  return typeof record === 'object' && record !== null && Object.hasOwn(record, field)
    ? Reflect.get(record, field)
    : undefined;
}
