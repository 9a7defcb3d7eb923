/**
 * Feature flags and settings by name. Besides booleans, values can be strings such as the provider of "zelle", or lists
 * and objects such as "top_menu".
 */
export type Features = Record<string, unknown>;

type Names = string | readonly string[];

/** All given conditions have to be met. */
export interface FeatureQuery {
  /** At least one of these features is enabled. */
  or?: Names;
  /** All of these features are enabled. */
  and?: readonly string[];
  /** None of these features is enabled. */
  not?: Names;
}

export function featureEnabled(features: Features, { or, and, not }: FeatureQuery): boolean {
  // A string, such as the name of a provider, counts as enabled.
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

/** True only for an explicit false: an undefined flag is neither enabled nor disabled. */
export function isFeatureDisabled(features: Features, name: string): boolean {
  return featureEquals(features, name, false);
}

export interface MenuItemProps {
  /** The item is shown if one of these features is enabled, or if none is given. */
  feature_flag?: Names;
  menu?: Record<string, MenuItemProps | null>;
}

export interface MenuItem {
  name: string;
  itemProps?: MenuItemProps | null;
}

/** Returns the enabled items in menu order. */
export function getEnabledMenuItems(features: Features, menu: MenuItemProps['menu']): MenuItem[] {
  return Object.entries(menu ?? {})
    .map(([name, itemProps]) => ({ name, itemProps }))
    .filter(({ itemProps }) => {
      const flags = itemProps?.feature_flag;
      return !flags?.length || featureEnabled(features, { or: flags });
    });
}
