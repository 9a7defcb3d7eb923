/**
 * What the older form has to know of an input to bind it:
 * - "floatingLabel" draws its label and its errors itself,
 * - "masked" draws its errors itself, and its label when the input that it is drawn with does,
 * - "box" and "text" leave both to the form, which also gives a "box" its borders,
 * - a "list", a "picker" and a "calendar" aren't typed into.
 */
export type InputKind = 'floatingLabel' | 'masked' | 'box' | 'text' | 'list' | 'picker' | 'calendar';

const KIND = 'inputKind';

/** Marks a component with its kind, which its name couldn't tell in a minified build. */
export function setInputKind<Component extends object>(component: Component, kind: InputKind): Component {
  return Object.assign(component, { [KIND]: kind });
}

/** The kind of a component, also of one inside `memo`. */
export function getInputKind(component: unknown): InputKind | undefined {
  if ((typeof component !== 'object' && typeof component !== 'function') || component === null) {
    return undefined;
  }
  if (KIND in component) {
    return component[KIND] as InputKind;
  }
  return 'type' in component ? getInputKind(component.type) : undefined;
}
