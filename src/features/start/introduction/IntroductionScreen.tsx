/*
 * Fills the screen with the slider and connects it to the slides and actions of the container
 * hook.
 */
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Colors } from '@/ui/theme/Colors';
import { PagedSlider } from './PagedSlider';
import { useAppIntroductionContainer } from './useAppIntroductionContainer';

/** Introduction after the first sign-in on a device. */
export function IntroductionScreen() {
  const { slides, renderItem, onSkip, onDone } = useAppIntroductionContainer();
  // The bottom edge is left out because PagedSlider adds the bottom padding to its row of controls
  // itself.
  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <PagedSlider items={slides} renderItem={renderItem} onSkip={onSkip} onDone={onDone} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.WHITE } });
