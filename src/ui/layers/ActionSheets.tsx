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

/** Shows the phone's sheets of choices. One that is open when the session ends closes, and nothing is chosen. */
export function ActionSheets({ children }: PropsWithChildren) {
  const isSignedIn = useIsSignedIn();
  const provider = useRef<ActionSheetProviderRef>(null);
  const isOpen = useRef(false);
  // The library offers its choices in English.
  const translateSentence = useReferenceTo(useTranslatedSentence());

  // Screens pass it on as a dependency.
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

  // biome-ignore lint/correctness/useExhaustiveDependencies: it runs when somebody signs in or out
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

// The sheet has a window of its own.
const styles = StyleSheet.create({ nowhere: { position: 'absolute' } });
