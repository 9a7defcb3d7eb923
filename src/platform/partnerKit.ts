import { requireOptionalNativeModule } from 'expo';
import { NativeEventEmitter, type TurboModule, TurboModuleRegistry } from 'react-native';
import { captureException } from './captureException';

interface Emitter {
  addListener(event: string, listener: (payload: unknown) => void): { remove(): void };
}

type Listenable = NonNullable<ConstructorParameters<typeof NativeEventEmitter>[0]>;
type OrdinaryModule = TurboModule & Listenable & Record<string, unknown>;

/** The native half of a partner's kit, written for Expo or for React Native alone. Null in a build without it. */
export function findNativeModule<Kit>(name: string): Kit | null {
  const kit = requireOptionalNativeModule<Kit & Emitter>(name);
  const ordinary = kit && TurboModuleRegistry.get<OrdinaryModule>(name);
  if (!ordinary) {
    return kit;
  }
  // Then it is Expo's stand-in, which knows only events that the module declares as members.
  const { addListener } = kit;
  return Object.assign(kit, {
    addListener(...[event, listener]: Parameters<Emitter['addListener']>) {
      try {
        return ordinary[event]
          ? addListener(event, listener)
          : new NativeEventEmitter(ordinary).addListener(event, listener);
      } catch (error) {
        // Whoever listens is a screen, which can do without.
        captureException(error);
        return { remove() {} };
      }
    },
  });
}
