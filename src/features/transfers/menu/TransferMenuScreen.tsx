/*
 * Shows the question about how to send money, followed by one button per entry of the
 * institution's menu and the direct deposit tile. The entries come from the store, and each
 * TransferMenuButton decides for itself whether it appears, so the list here may be longer than
 * what the member sees.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { DirectDepositTile } from '@/features/partners';
import { useFocusForA11y } from '@/hooks/focus/useFocusForA11y';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { BackButton } from '@/ui/header/BackButton';
import { HEADER_BAR } from '@/ui/header/headerBar';
import { COLUMN, PAGE } from '@/ui/screens/page';
import { noOrphanWords } from '@/ui/text/noOrphanWords';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { TransferMenuButton } from './TransferMenuButton';
import { selectBankingTransferMenu } from './transferMenu';

/**
 * Adds this route to the app-wide list of screen parameters by declaration merging. The value
 * undefined means that the screen takes no parameters.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    AnyTransfer: undefined;
  }
}

/** Menu of all payment types, shown as a tab or as a separate screen. */
export function TransferMenuScreen() {
  const { t } = useL10n();
  const { top } = useSafeAreaInsets();
  const { goBack } = useNavigate();
  // Looks at the navigator that holds this screen. In a tab bar there is no back button, while in
  // any other navigator there is one.
  const isTab = useNavigation().getState()?.type === 'tab';
  const heading = useFocusForA11y();
  const { options } = useSelector(selectBankingTransferMenu);
  // The accessibility label uses this text unchanged. Only the visible heading passes through
  // noOrphanWords, which may put special spaces into it.
  const question = t('heading-how-send-money', 'How do you want to send money?');
  return (
    <ScrollView style={styles.screen} contentContainerStyle={{ paddingTop: top }}>
      {!isTab && (
        <View style={HEADER_BAR}>
          <BackButton onPress={goBack} />
        </View>
      )}
      <View
        ref={heading}
        accessible
        accessibilityRole="header"
        accessibilityLabel={question}
        accessibilityHint={t('transfer-menu-hint-choose', 'Choose a transfer type')}
        style={styles.heading}
      >
        <TextComponent h4 bold black>
          {noOrphanWords(question)}
        </TextComponent>
      </View>
      <View style={styles.options}>
        {options.map((option, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: entries may share a type, and their order never changes
          <TransferMenuButton key={index} {...option} />
        ))}
        <DirectDepositTile />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  heading: { ...PAGE, paddingBottom: 12 },
  options: { ...COLUMN, paddingBottom: 20 },
});
