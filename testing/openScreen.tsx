import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { UnknownAction } from '@reduxjs/toolkit';
import { render, screen, userEvent } from '@testing-library/react-native';
import { type ComponentType, Fragment, type PropsWithChildren } from 'react';
import { DuplicatePaymentPromptProvider } from '@/features/transfers/question/DuplicatePaymentPromptProvider';
import type { RouteName, ScreenParameters } from '@/hooks/navigation/routes';
import type { InstitutionRecord } from '@/library';
import type { AppStore, AppThunk } from '@/store/setupStore';
import { drawerScreen } from '@/ui/drawers';
import { ToastsContainer } from '@/ui/toasts/ToastsContainer';
import { createTestStore, createWrapper, setInstitution, signIn } from './renderApp';

interface Surroundings {
  /** Username at the practice bank. The test file has to call `setupPracticeBank()`. */
  member?: string;
  institution?: InstitutionRecord;
  /** Actions that are dispatched before the screen opens, such as `[fetchAccounts()]`. */
  given?: (UnknownAction | AppThunk<unknown>)[];
  /** A new store by default. */
  store?: AppStore;
  /** Other screens that can be opened. Screens that aren't listed are only recorded in `opened`. */
  screens?: Partial<Record<RouteName, ComponentType<never>>>;
  /** Screens below this one in the navigation stack, starting with the first. */
  below?: RouteName[];
  /** Rendered around the navigator. */
  wrapper?: ComponentType<PropsWithChildren>;
}

type Rest<Name extends RouteName, Params> = undefined extends ScreenParameters[Name]
  ? [params?: Params, surroundings?: Surroundings]
  : [params: Params, surroundings?: Surroundings];

const Stack = createNativeStackNavigator<ParamListBase & { Drawer: { drawerId: string } }>();
const Nothing = () => null;

/** Navigation ref, for reading the current route and going back. */
export const navigation = createNavigationContainerRef<ParamListBase>();

export async function answerDuplicateQuestion(
  answer: 'Yes, I am trying again' | 'No, this is another one' | 'Send this payment',
) {
  await userEvent.press(await screen.findByRole('button', { name: new RegExp(`^${answer}`) }));
}

/**
 * Renders one screen as in the app, with the drawers and toasts that it opens:
 * `openScreen('Account', AccountScreen, { id }, { member: 'carl', institution: { features } })`.
 * `opened` lists the other screens that it has opened, with their parameters.
 */
export async function openScreen<Name extends RouteName, Params extends ScreenParameters[Name]>(
  name: Name,
  Screen: ComponentType<{ route: { params: Params } }>,
  ...[params, surroundings = {}]: Rest<Name, Params>
) {
  const { member, institution, given = [], store = createTestStore() } = surroundings;
  const { screens, below = [], wrapper: Wrapper = Fragment } = surroundings;
  if (member) {
    await signIn(store, member);
  }
  if (institution) {
    setInstitution(store, institution);
  }
  for (const action of given) {
    await store.dispatch(action);
  }
  const routes = [...below.map((each) => ({ name: each })), { name, params }];
  const components = { ...Object.fromEntries(below.map((each) => [each, Nothing])), ...screens, [name]: Screen };
  const opened: object[] = [];
  const rendered = await render(
    <NavigationContainer
      ref={navigation}
      initialState={{ routes }}
      onUnhandledAction={({ payload }) => payload && opened.push(payload)}
    >
      <DuplicatePaymentPromptProvider>
        <Wrapper>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            {Object.entries(components).map(([each, component]) => (
              <Stack.Screen key={each} name={each} component={component as ComponentType} />
            ))}
            <Stack.Screen {...drawerScreen} />
          </Stack.Navigator>
        </Wrapper>
      </DuplicatePaymentPromptProvider>
      <ToastsContainer />
    </NavigationContainer>,
    { wrapper: createWrapper(store) },
  );
  return { ...rendered, store, opened };
}
