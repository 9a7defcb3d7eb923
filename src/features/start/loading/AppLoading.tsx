import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { InstitutionLogo } from '@/ui/logo/InstitutionLogo';
import { FadeIn } from '@/ui/motion/FadeIn';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { useAppLoading } from './useAppLoading';

/** What a member sees first at every cold start. */
export function AppLoading() {
  useAppLoading();
  const bottomPadding = useDefaultBottomPadding();
  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <FadeIn durationMs={300} style={styles.block}>
        <InstitutionLogo style={styles.logo} />
      </FadeIn>
      <FadeIn durationMs={300} style={[styles.block, bottomPadding]}>
        <TextComponent white semiBold style={styles.footer}>
          Powered by Velto
        </TextComponent>
      </FadeIn>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', backgroundColor: Colors.PRIMARY },
  // Two equal margins share the free height: the logo stands in the middle and the footer rests at the bottom.
  block: { marginTop: 'auto' },
  logo: { marginBottom: 50 },
  footer: { fontSize: 14, lineHeight: 18 },
});
