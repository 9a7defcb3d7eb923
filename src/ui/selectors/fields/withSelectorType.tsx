import type { ComponentType } from 'react';
import DropdownSelector from './DropdownSelector';
import FloatingLabelSelector from './FloatingLabelSelector';
import type { SelectorFieldProps } from './SelectorField';
import SimpleInputSelector from './SimpleInputSelector';

const FIELDS = {
  dropdown: DropdownSelector,
  floatingLabel: FloatingLabelSelector,
  simpleInput: SimpleInputSelector,
};

export type SelectorType = keyof typeof FIELDS;

/** The prop that a selector gets from `withSelectorType`: the component that renders its field. */
export interface WithSelectorComponent {
  SelectorComponent: ComponentType<SelectorFieldProps>;
}

/** Adds the prop `selectorType` to a selector, which determines the appearance of its field. */
export function withSelectorType<Props extends object>(Selector: ComponentType<Props & WithSelectorComponent>) {
  function TypedSelectorComponent({ selectorType = 'dropdown', ...props }: Props & { selectorType?: SelectorType }) {
    return <Selector {...(props as unknown as Props)} SelectorComponent={FIELDS[selectorType]} />;
  }
  TypedSelectorComponent.displayName = `withSelectorType(${Selector.displayName || Selector.name || 'Component'})`;
  return TypedSelectorComponent;
}
