/**
 * Determines how the older form (boundForm) binds an input:
 * - "floatingLabel" renders its own label and errors,
 * - "masked" renders its own errors. It renders its label only if `renderTextInput` is of the kind "floatingLabel",
 * - "box" and "text" leave the label and the errors to the form,
 * - "list", "picker" and "calendar" are choices without a text input.
 */
export type InputKind = 'floatingLabel' | 'masked' | 'box' | 'text' | 'list' | 'picker' | 'calendar';

const KIND = 'inputKind';

/** Stores the kind on the component, because a minified build doesn't keep the component's name. */
export function setInputKind<Component extends object>(component: Component, kind: InputKind): Component {
  return Object.assign(component, { [KIND]: kind });
}

/** Returns the kind of a component, or of the component inside `memo`. */
export function getInputKind(component: unknown): InputKind | undefined {
  if ((typeof component !== 'object' && typeof component !== 'function') || component === null) {
    return undefined;
  }
  if (KIND in component) {
    return component[KIND] as InputKind;
  }
  return 'type' in component ? getInputKind(component.type) : undefined;
}
