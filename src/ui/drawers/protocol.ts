import type { ParamListBase } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { Dispatch, ReactNode, SetStateAction } from 'react';
import type { PanGesture } from 'react-native-gesture-handler';

/** How a member closed a drawer: with its cross, with a tap beside it, or by drawing it down. */
export type DrawerCloseMode = 'x' | 'scrim' | 'drag';

/** What the sheet draws around a page. */
export interface DrawerDisplayOptions {
  /** A page without a title has no header, and so neither a cross nor a place to draw it down by. */
  title: string;
  hideTitle: boolean;
  hideIcon: boolean;
  canGoBack: boolean;
  fullScreen: boolean;
  disableDefaultBottomPadding: boolean;
}

/** What holds for every page of a drawer that doesn't say otherwise. */
export type DrawerConfig = Partial<DrawerDisplayOptions>;

/** Written as a method, so that a listener may say what it expects to be given. */
interface Subscription {
  listener(payload: unknown): void;
}

export type DrawerListener = Subscription['listener'];

/** Carries a drawer's results to whoever opened it, and news from there into the drawer. */
export interface DrawerEvents {
  /** Each name has one listener: a later one takes the place of the earlier. */
  on(name: string, listener: DrawerListener): void;
  emit(name: string, payload?: unknown): void;
}

export interface DrawerController extends DrawerEvents {
  open(): void;
}

/** Without a mode the drawer closes quietly, as after a choice. `extra` draws it further down than the screen's edge. */
export type CloseDrawer = (mode?: DrawerCloseMode, extra?: number) => void;

interface DrawerHostParams extends DrawerEvents {
  screen: DrawerScreenDescriptor['component'];
  close: CloseDrawer;
  config: DrawerDisplayOptions;
  dragToClose: PanGesture;
}

/** What a page of a drawer is given. It emits its result first, and then calls `close()`. */
export interface DrawerScreenProps<Params extends object = object> extends DrawerEvents {
  /** Moves between the pages of this drawer. */
  navigation: NativeStackNavigationProp<ParamListBase>;
  route: { key: string; name: string; params: Params & DrawerHostParams };
  close: CloseDrawer;
  setDrawerOptions: Dispatch<SetStateAction<DrawerDisplayOptions>>;
  /** For the one handle that a page draws itself. */
  dragToClose: PanGesture;
}

/** One page of a drawer. The first of a list is the one it opens with. */
export interface DrawerScreenDescriptor<Params extends object = object> extends DrawerConfig {
  routeName: string;
  component(props: DrawerScreenProps<Params>): ReactNode;
  initialParams?: Params;
}

/** The names for drawers whose result is only whether something worked. */
export const DrawerEventNames = { onSuccess: 'onSuccess', onError: 'onError' } as const;
