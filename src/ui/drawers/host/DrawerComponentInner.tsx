/*
 * Lays out an open drawer: a scrim over the whole area, and above it the animated sheet that holds
 * the page navigator. `useDrawerContainer` supplies the sheet controller, the gestures and the
 * animated styles. The provider hands the controller and the drag offset down to the pages, so
 * that page headers can move and close the same sheet.
 */
import { StyleSheet } from 'react-native';
import { GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ScrollContextProvider } from '@/hooks/scrolling/ScrollContext';
import { CLIPPED } from '@/ui/layers/clipped';
import { Colors } from '@/ui/theme/Colors';
import type { OpenDrawer } from '../openDrawers';
import { FULL_SCREEN_MARGIN_TOP } from './createSheet';
import { DrawerProvider } from './DrawerContext';
import { DrawerNavigator } from './DrawerNavigator';
import { useDrawerContainer } from './useDrawerContainer';

/**
 * Leaves out the bottom edge, so the sheet reaches the end of the screen. The top edge has to
 * stay, because `useMaxDrawerHeight` subtracts the top inset and the sheet's position is counted
 * from below it.
 */
const EDGES = ['left', 'right', 'top'] as const;

interface DrawerComponentInnerProps {
  drawer: OpenDrawer;
  removeRoute(): void;
}

/** Sheet with the drawer's pages, and the scrim behind the sheet. */
export function DrawerComponentInner({ drawer, removeRoute }: DrawerComponentInnerProps) {
  // The sheet controller is created once and keeps the `emit` and `removeRoute` of the first
  // render. It calls `removeRoute` only after the closing animation has finished.
  const { modal, isLeaving, sheet, dragOffset, gestureToClose, scrimStyle, drawerStyle } = useDrawerContainer(
    drawer.emit,
    removeRoute,
  );
  // While the drawer is leaving, `box-only` makes the outer view take the touches itself, so
  // neither the pages nor the scrim receive them.
  return (
    <GestureHandlerRootView
      testID="drawer-modal"
      style={[styles.fill, CLIPPED]}
      // Closes the drawer with a screen reader gesture, because some drawers have no close button.
      onAccessibilityEscape={() => sheet.close('x')}
    >
      <SafeAreaView ref={modal} edges={EDGES} pointerEvents={isLeaving ? 'box-only' : 'auto'} style={styles.fill}>
        <GestureDetector gesture={gestureToClose}>
          <Animated.View style={[styles.scrim, scrimStyle]} />
        </GestureDetector>
        <ScrollContextProvider>
          <Animated.View testID="drawer-animator" style={[styles.sheet, drawerStyle]}>
            <DrawerProvider value={{ drawer, sheet, dragOffset }}>
              <DrawerNavigator screens={drawer.screens} />
            </DrawerProvider>
          </Animated.View>
        </ScrollContextProvider>
      </SafeAreaView>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  scrim: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: 'rgba(80,80,80,0.7)' },
  sheet: {
    flex: 1,
    overflow: 'hidden',
    // Extends the sheet below the screen, so that dragging the sheet up reveals no gap.
    paddingBottom: FULL_SCREEN_MARGIN_TOP,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: Colors.WHITE,
  },
});
