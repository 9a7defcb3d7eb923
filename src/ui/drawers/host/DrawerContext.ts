import { createContext, useContext } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import type { OpenDrawer } from '../openDrawers';
import type { Sheet } from './createSheet';

interface DrawerContextValue {
  drawer: OpenDrawer;
  sheet: Sheet;
  /** Distance by which the member has dragged the sheet down, in points. */
  dragOffset: SharedValue<number>;
}

const DrawerContext = createContext<DrawerContextValue | undefined>(undefined);

export const DrawerProvider = DrawerContext.Provider;

/** Returns the drawer that contains the calling page. */
export function useDrawerContext(): DrawerContextValue {
  const context = useContext(DrawerContext);
  if (!context) {
    throw new Error('useDrawerContext must be used within a drawer');
  }
  return context;
}
