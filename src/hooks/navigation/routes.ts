/**
 * Every screen that can be opened, with what it takes. Each adds itself, in its own file, and `undefined` says that it takes
 * nothing:
 *
 *     declare module '@/hooks/navigation/routes' {
 *       interface ScreenParameters {
 *         Account: { id: string };
 *       }
 *     }
 */
export interface ScreenParameters {
  /** Their navigator takes what it likes. */
  BottomTabNavigator: object | undefined;
}

export type RouteName = keyof ScreenParameters;

/** What a screen is given: `function AccountScreen({ route }: ScreenProps<'Account'>)`. */
export interface ScreenProps<Name extends RouteName> {
  route: { params: ScreenParameters[Name] };
}
