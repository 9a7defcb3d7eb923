/*
 * Connects one page to the drawer around it. It reports the page's focus and measured height to
 * the sheet, which moves to fit, and gives the page component the functions to close the drawer,
 * exchange events and change its display options.
 */
import { type ParamListBase, type RouteProp, useFocusEffect } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { ToastFreeArea } from '@/ui/toasts/ToastFreeArea';
import { resolveDisplayOptions } from '../displayOptions';
import type { DrawerScreenDescriptor } from '../protocol';
import { useDrawerContext } from './DrawerContext';
import { DrawerPageHeader } from './DrawerPageHeader';
import { useDragToClose } from './useDragToClose';

interface DrawerScreenWrapperProps {
  screen: DrawerScreenDescriptor;
  navigation: NativeStackNavigationProp<ParamListBase>;
  route: RouteProp<ParamListBase>;
}

/** Page of a drawer with its header. The sheet becomes as tall as this component, up to a maximum height. */
export function DrawerScreenWrapper({ screen, navigation, route }: DrawerScreenWrapperProps) {
  const { drawer, sheet, dragOffset } = useDrawerContext();
  const { on, emit } = drawer;
  const { close, focusScreen, setScreenHeight, resetScreenHeight } = sheet;
  const [config] = useState(() => resolveDisplayOptions(screen, drawer.config));
  // Starts as `config` and can change through `setDrawerOptions`. That is the plain state setter,
  // so a new object replaces all options instead of being merged. `config` itself stays as first
  // resolved.
  const [options, setDrawerOptions] = useState(config);
  const dragToClose = useDragToClose(dragOffset, close);
  const defaultBottomPadding = useDefaultBottomPadding();

  // On return to an earlier page, the sheet goes back to the height it has stored for that page's
  // key.
  useFocusEffect(useCallback(() => focusScreen(route.key), [focusScreen, route.key]));
  useEffect(() => () => resetScreenHeight(route.key), [resetScreenHeight, route.key]);

  const hostParams = { screen: screen.component, close, on, emit, config, dragToClose };
  // Later spreads win: route params replace initial ones of the same name, and host params replace
  // both.
  const params = { ...screen.initialParams, ...route.params, ...hostParams };
  // The measured height places the sheet. With a maximum height of 800, a page of 300 puts its top
  // at 500. A full-screen page fills the 740 points left by the sheet's bottom padding of 60, so
  // its top is at 60.
  return (
    <ToastFreeArea
      ifPossible
      testID="drawer-content"
      style={options.fullScreen ? styles.full : styles.fitted}
      onLayout={({ nativeEvent }) => setScreenHeight(route.key, nativeEvent.layout.height)}
    >
      {options.title !== '' && !options.hideTitle && (
        <DrawerPageHeader options={options} onBack={() => navigation.goBack()} />
      )}
      <View
        style={[
          options.fullScreen ? styles.full : styles.fitted,
          !options.disableDefaultBottomPadding && defaultBottomPadding,
        ]}
      >
        <screen.component
          navigation={navigation}
          route={{ key: route.key, name: route.name, params }}
          close={close}
          on={on}
          emit={emit}
          setDrawerOptions={setDrawerOptions}
          dragToClose={dragToClose}
        />
      </View>
    </ToastFreeArea>
  );
}

const styles = StyleSheet.create({ full: { flex: 1 }, fitted: { flexShrink: 1 } });
