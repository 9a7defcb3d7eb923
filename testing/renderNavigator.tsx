import { BackgroundActions } from '@/application/BackgroundActions';
import { LogoOverlay } from '@/features/start/loading/LogoOverlay';
import { NavigationContainer } from '@/navigation/NavigationContainer';
import { RootNavigator } from '@/navigation/RootNavigator';
import { createTestStore, renderInApp } from './renderApp';

/** Draws the application's own screens, from the one that a member would see first. */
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
