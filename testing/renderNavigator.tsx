import { BackgroundActions } from '@/application/BackgroundActions';
import { LogoOverlay } from '@/features/start/loading/LogoOverlay';
import { NavigationContainer } from '@/navigation/NavigationContainer';
import { RootNavigator } from '@/navigation/RootNavigator';
import { createTestStore, renderInApp } from './renderApp';

/** Renders all screens of the app, starting with the first that a member would see. */
export function renderNavigator(store = createTestStore()) {
  return renderInApp(
    <LogoOverlay>
      <NavigationContainer>
        <BackgroundActions />
        <RootNavigator />
      </NavigationContainer>
    </LogoOverlay>,
    store,
  );
}
