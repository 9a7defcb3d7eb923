import { requireOptionalNativeModule } from 'expo';
import { NativeEventEmitter, type TurboModule, TurboModuleRegistry } from 'react-native';
import { captureException } from './captureException';

interface Emitter {
  addListener(event: string, listener: (payload: unknown) => void): { remove(): void };
}

type Listenable = NonNullable<ConstructorParameters<typeof NativeEventEmitter>[0]>;
type OrdinaryModule = TurboModule & Listenable & Record<string, unknown>;

/**
 * Returns the native module of a partner's SDK: an Expo module or a plain React Native module. Null in a build without
 * it.
 */
export function findNativeModule<Kit>(name: string): Kit | null {
  const kit = requireOptionalNativeModule<Kit & Emitter>(name);
  const ordinary = kit && TurboModuleRegistry.get<OrdinaryModule>(name);
  if (!ordinary) {
    return kit;
  }
  // For a plain React Native module, `kit` is Expo's wrapper, which only supports events declared as properties.
  const { addListener } = kit;
  return Object.assign(kit, {
    addListener(...[event, listener]: Parameters<Emitter['addListener']>) {
      try {
        return ordinary[event]
          ? addListener(event, listener)
          : new NativeEventEmitter(ordinary).addListener(event, listener);
      } catch (error) {
        // The calling screen works without these events.
        captureException(error);
        return { remove() {} };
      }
    },
  });
}
