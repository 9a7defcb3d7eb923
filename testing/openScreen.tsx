import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { UnknownAction } from '@reduxjs/toolkit';
import { render, screen, userEvent } from '@testing-library/react-native';
import { type ComponentType, Fragment, type PropsWithChildren } from 'react';
import { DuplicateQuestionProvider } from '@/features/transfers/question/DuplicateQuestionProvider';
import type { RouteName, ScreenParameters } from '@/hooks/navigation/routes';
import type { InstitutionRecord } from '@/library';
import type { AppStore, AppThunk } from '@/store/setupStore';
import { drawerScreen } from '@/ui/drawers';
import { ToastsContainer } from '@/ui/toasts/ToastsContainer';
import { createTestStore, createWrapper, setInstitution, signIn } from './renderApp';

interface Surroundings {
  /** Who is signed in at the practice bank, which the test file must have set up. */
  member?: string;
  institution?: InstitutionRecord;
  /** What the store is told before the screen opens: `[fetchAccounts()]`. */
  given?: (UnknownAction | AppThunk<unknown>)[];
  /** In place of a new one. */
  store?: AppStore;
  /** Other screens that really open. The rest are only written down in `opened`. */
  screens?: Partial<Record<RouteName, ComponentType<never>>>;
  /** The screens that the member came through, first to last. */
  below?: RouteName[];
  /** Stands around all screens. */
  wrapper?: ComponentType<PropsWithChildren>;
}

type Rest<Name extends RouteName, Params> = undefined extends ScreenParameters[Name]
  ? [params?: Params, surroundings?: Surroundings]
  : [params: Params, surroundings?: Surroundings];

const Stack = createNativeStackNavigator<ParamListBase & { Drawer: { drawerId: string } }>();
const Nothing = () => null;

/** Where the member is, and the phone's own way back. */
export const navigation = createNavigationContainerRef<ParamListBase>();

/** Answers the question about a payment that may have been made already. */
export async function expectPaymentToast(
  answer: 'Yes, I am trying again' | 'No, this is another one' | 'Send this payment',
) {
  await userEvent.press(await screen.findByRole('button', { name: new RegExp(`^${answer}`) }));
}

/**
 * Draws one screen as the application would, with the drawers and toasts that it opens:
 * `openScreen('Account', AccountScreen, { id }, { member: 'carl', institution: { features } })`.
 * `opened` lists the other screens that it opens, each with its parameters.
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
      <DuplicateQuestionProvider>
        <Wrapper>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            {Object.entries(components).map(([each, component]) => (
              <Stack.Screen key={each} name={each} component={component as ComponentType} />
            ))}
            <Stack.Screen {...drawerScreen} />
          </Stack.Navigator>
        </Wrapper>
      </DuplicateQuestionProvider>
      <ToastsContainer />
    </NavigationContainer>,
    { wrapper: createWrapper(store) },
  );
  return { ...rendered, store, opened };
}
