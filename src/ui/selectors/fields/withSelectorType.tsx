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

/** A selector draws its field with the component that it is given. */
export interface WithSelectorComponent {
  SelectorComponent: ComponentType<SelectorFieldProps>;
}

/** Lets whoever uses a selector say what its field looks like. */
export function withSelectorType<Props extends object>(Selector: ComponentType<Props & WithSelectorComponent>) {
  function TypedSelectorComponent({ selectorType = 'dropdown', ...props }: Props & { selectorType?: SelectorType }) {
    return <Selector {...(props as unknown as Props)} SelectorComponent={FIELDS[selectorType]} />;
  }
  TypedSelectorComponent.displayName = `withSelectorType(${Selector.displayName || Selector.name || 'Component'})`;
  return TypedSelectorComponent;
}
