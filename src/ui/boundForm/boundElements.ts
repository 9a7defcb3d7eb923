import {
  Children,
  cloneElement,
  isValidElement,
  type PropsWithChildren,
  type ReactElement,
  type ReactNode,
} from 'react';

/** `validate` is a method, so that TypeScript lets a validator declare only the data that it expects. */
interface Checking {
  /** Returns the error: a string, an Error, or an object for a nested form. An empty result means a valid field. */
  validate(data: object, field: string, typeName: string): unknown;
}

interface Binding<Label> extends Partial<Checking> {
  /** Rendered above the input. */
  label?: Label;
}

interface BoundProperties<Label> extends Binding<Label> {
  field: string;
  /** Never set. TypeScript rejects spread props if the element has none of them, but every element has a `key`. */
  key?: undefined;
}

export type BoundElement = ReactElement<Binding<ReactNode> & { field: string; [property: string]: unknown }>;

/**
 * Returns the props that bind an element to a field of its form. Without `validate`, the field is required.
 * `<VTextInput {...bindField('email', { label: 'Email' })} />`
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

/** Returns the bound elements at any depth, in layout order, but not those inside another bound element. */
export function listBoundElements(children: ReactNode): BoundElement[] {
  return Children.toArray(children).flatMap((child) => {
    if (isBoundElement(child)) {
      return [child];
    }
    return isValidElement<PropsWithChildren>(child) ? listBoundElements(child.props.children) : [];
  });
}

/** Returns the same layout, with each bound element replaced by the result of `replace`. */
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

/** Returns the field's value. Inherited properties, such as `constructor`, are ignored. */
export function readField(record: unknown, field: string): unknown {
  return typeof record === 'object' && record !== null && Object.hasOwn(record, field)
    ? Reflect.get(record, field)
    : undefined;
}
