import type { ParamListBase } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { Dispatch, ReactNode, SetStateAction } from 'react';
import type { PanGesture } from 'react-native-gesture-handler';

/** How the member closed a drawer: close button, tap on the scrim, or downward swipe. */
export type DrawerCloseMode = 'x' | 'scrim' | 'drag';

/** Appearance of the header and the sheet around a page. */
export interface DrawerDisplayOptions {
  /** If empty, the page has no header, and so no close button and no drag handle. */
  title: string;
  hideTitle: boolean;
  hideIcon: boolean;
  canGoBack: boolean;
  fullScreen: boolean;
  disableDefaultBottomPadding: boolean;
}

/** Default display options for the pages of a drawer. */
export type DrawerConfig = Partial<DrawerDisplayOptions>;

/** A method, because TypeScript then accepts listeners with a more specific payload type. */
interface ListenerMethod {
  listener(payload: unknown): void;
}

export type DrawerListener = ListenerMethod['listener'];

/** Events between a drawer and the component that opens it. */
export interface DrawerEvents {
  /** Replaces the previous listener of the event. */
  on(name: string, listener: DrawerListener): void;
  emit(name: string, payload?: unknown): void;
}

export interface DrawerController extends DrawerEvents {
  open(): void;
}

/** Emits "cancel" only if `mode` is set. `extra` moves the sheet further below the screen edge, in points. */
export type CloseDrawer = (mode?: DrawerCloseMode, extra?: number) => void;

interface DrawerHostParams extends DrawerEvents {
  screen: DrawerScreenDescriptor['component'];
  close: CloseDrawer;
  config: DrawerDisplayOptions;
  dragToClose: PanGesture;
}

/** Props of a drawer page, which must emit its result before it calls `close`. */
export interface DrawerScreenProps<Params extends object = object> extends DrawerEvents {
  /** Navigates between the pages of this drawer. */
  navigation: NativeStackNavigationProp<ParamListBase>;
  route: { key: string; name: string; params: Params & DrawerHostParams };
  close: CloseDrawer;
  setDrawerOptions: Dispatch<SetStateAction<DrawerDisplayOptions>>;
  /** Gesture for a drag handle on the page itself. Only one view can use this gesture. */
  dragToClose: PanGesture;
}

/** Page of a drawer. The drawer opens with the first page in its list. */
export interface DrawerScreenDescriptor<Params extends object = object> extends DrawerConfig {
  routeName: string;
  component(props: DrawerScreenProps<Params>): ReactNode;
  initialParams?: Params;
}

/** Event names for drawers that only report success or failure. */
export const DrawerEventNames = { onSuccess: 'onSuccess', onError: 'onError' } as const;
