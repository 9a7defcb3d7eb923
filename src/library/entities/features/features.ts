/**
 * What is switched on, by name: true or false for a plain flag, a text for a choice such as the provider of "zelle", and
 * lists or records for settings such as "top_menu".
 */
export type Features = Record<string, unknown>;

type Names = string | readonly string[];

/** Every member that is given must hold. */
export interface FeatureQuery {
  /** At least one of them is on. */
  or?: Names;
  /** All of them are on. */
  and?: readonly string[];
  /** None of them is on. */
  not?: Names;
}

export function featureEnabled(features: Features, { or, and, not }: FeatureQuery): boolean {
  // A text, such as the name of a provider, counts as on.
  const isOn = (name: string) => Boolean(features[name]);
  return (
    (or === undefined || [or].flat().some(isOn)) &&
    (and === undefined || and.every(isOn)) &&
    (not === undefined || ![not].flat().some(isOn))
  );
}

export function featureEquals(features: Features, name: string, value: unknown): boolean {
  return features[name] === value;
}

export const isFeatureEnabled = featureEnabled;
export const doesFeatureEqual = featureEquals;

/** Only a flag that is stored as false: one that nobody mentions is neither enabled nor disabled. */
export function isFeatureDisabled(features: Features, name: string): boolean {
  return featureEquals(features, name, false);
}

export interface MenuItemProps {
  /** The item is shown when one of these is on, or when it names none. */
  feature_flag?: Names;
  menu?: Record<string, MenuItemProps | null>;
}

export interface MenuItem {
  name: string;
  itemProps?: MenuItemProps | null;
}

/** The items of a menu that are switched on, in the menu's order. */
export function getEnabledMenuItems(features: Features, menu: MenuItemProps['menu']): MenuItem[] {
  return Object.entries(menu ?? {})
    .map(([name, itemProps]) => ({ name, itemProps }))
    .filter(({ itemProps }) => {
      const flags = itemProps?.feature_flag;
      return !flags?.length || featureEnabled(features, { or: flags });
    });
}
