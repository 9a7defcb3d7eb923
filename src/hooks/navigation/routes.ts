/**
 * The parameters of all screens. Each screen adds itself in its own file, with `undefined` if it has no parameters:
 *
 *     declare module '@/hooks/navigation/routes' {
 *       interface ScreenParameters {
 *         Account: { id: string };
 *       }
 *     }
 */
export interface ScreenParameters {
  /** The parameters of the tab navigator aren't type-checked. */
  BottomTabNavigator: object | undefined;
}

export type RouteName = keyof ScreenParameters;

/** Props of a screen component: `function AccountScreen({ route }: ScreenProps<'Account'>)`. */
export interface ScreenProps<Name extends RouteName> {
  route: { params: ScreenParameters[Name] };
}
