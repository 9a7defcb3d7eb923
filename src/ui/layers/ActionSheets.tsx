import {
  type ActionSheetProps,
  ActionSheetProvider,
  type ActionSheetProviderRef,
} from '@expo/react-native-action-sheet';
import { createContext, type PropsWithChildren, useContext, useEffect, useMemo, useRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useIsSignedIn } from '@/hooks/session/AuthProvider';
import { useReferenceTo } from '@/library';
import { closeActionSheet } from '@/platform/closeActionSheet';
import { useTranslatedSentence } from '@/ui/text/useTranslatedSentence';

const SheetContext = createContext<ActionSheetProps>({ showActionSheetWithOptions: () => {} });

/** Provides `useActionSheet`. An open action sheet closes when the member signs out, without calling its callback. */
export function ActionSheets({ children }: PropsWithChildren) {
  const isSignedIn = useIsSignedIn();
  const provider = useRef<ActionSheetProviderRef>(null);
  const isOpen = useRef(false);
  // Translates the options, because `@/library` returns them in English.
  const translateSentence = useReferenceTo(useTranslatedSentence());

  // Stable reference, because screens use it in the dependencies of hooks.
  const sheet = useMemo<ActionSheetProps>(
    () => ({
      showActionSheetWithOptions(options, onChoose) {
        isOpen.current = true;
        const texts = options.options.map((choice) => translateSentence.current(choice));
        provider.current?.showActionSheetWithOptions({ ...options, options: texts, useModal: true }, (choice) => {
          isOpen.current = false;
          return onChoose(choice);
        });
      },
    }),
    [translateSentence],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: the cleanup has to run when the member signs in or out
  useEffect(
    () => () => {
      if (isOpen.current) {
        closeActionSheet();
      }
      isOpen.current = false;
    },
    [isSignedIn],
  );

  return (
    <SheetContext value={sheet}>
      {children}
      <View style={styles.nowhere}>
        <ActionSheetProvider key={String(isSignedIn)} ref={provider} useNativeDriver={Platform.OS !== 'web'}>
          <View />
        </ActionSheetProvider>
      </View>
    </SheetContext>
  );
}

export function useActionSheet(): ActionSheetProps {
  return useContext(SheetContext);
}

// Takes no space in the layout, because action sheets open in their own window.
const styles = StyleSheet.create({ nowhere: { position: 'absolute' } });
