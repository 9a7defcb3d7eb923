/*
 * Shows the component catalogue as a tab bar with one tab for each entry of `PAGES`.
 */
import { memo } from 'react';
import { TabBar, TabBarScreen } from '@/ui/tabs/TabBar';
import { Buttons } from './pages/Buttons';
import { Choices } from './pages/Choices';
import { Drawers } from './pages/Drawers';
import { Fields } from './pages/Fields';
import { Forms } from './pages/Forms';
import { Icons } from './pages/Icons';
import { Lists } from './pages/Lists';
import { Notices } from './pages/Notices';
import { Selectors } from './pages/Selectors';
import { Texts } from './pages/Texts';

/**
 * Adds the route to the app's typed routes. `undefined` means that it takes no parameters.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    KitchenSink: undefined;
  }
}

/**
 * The keys become the tab names and their order is the order of the tabs, so renaming one also
 * affects the test.
 */
const PAGES = { Texts, Buttons, Fields, Choices, Selectors, Forms, Lists, Notices, Drawers, Icons };

/** All components of the design system in all their states, for developers. */
export const KitchenSink = memo(function KitchenSink() {
  return (
    <TabBar>
      {Object.entries(PAGES).map(([name, component]) => (
        <TabBarScreen key={name} name={name} component={component} options={LAZY} />
      ))}
    </TabBar>
  );
});

/**
 * Read only during rendering, when the module has been evaluated, so it may stand below the
 * component. All tabs share the one object.
 */
const LAZY = { lazy: true };
