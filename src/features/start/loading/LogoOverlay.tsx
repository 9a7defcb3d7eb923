import { createContext, type PropsWithChildren, Suspense, use, useEffect, useLayoutEffect, useState } from 'react';
// biome-ignore lint/style/noRestrictedImports: `TextComponent` loads modules that would delay the logo
import { StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { InstitutionLogo } from '@/ui/logo/InstitutionLogo';
import { FadeIn } from '@/ui/motion/FadeIn';
import { getBaseTextStyle } from '@/ui/text/baseText';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

const MINIMUM_VIEW_MS = __DEV__ ? 0 : 2000;

interface Logo {
  /** True once the logo has been visible for the minimum time. */
  hasBeenSeen: boolean;
  /** Shows the logo until the returned function is called. */
  hold(): () => void;
}

const LogoContext = createContext<Logo>({ hasBeenSeen: true, hold: () => () => {} });

/** Shows the logo until the calling component unmounts. Returns true after the minimum time. */
export function useShowLogoUntilUnmount(): boolean {
  const { hasBeenSeen, hold } = use(LogoContext);
  useLayoutEffect(hold, [hold]);
  return hasBeenSeen;
}

function Loading() {
  useShowLogoUntilUnmount();
  return null;
}

function LogoPicture({ onSeen }: { onSeen: (hasBeenSeen: boolean) => void }) {
  const bottomPadding = useDefaultBottomPadding();
  useEffect(() => {
    const timer = setTimeout(() => onSeen(true), MINIMUM_VIEW_MS);
    return () => {
      clearTimeout(timer);
      onSeen(false);
    };
  }, [onSeen]);
  return (
    <View style={styles.cover}>
      <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
        <FadeIn durationMs={300} style={styles.block}>
          <InstitutionLogo style={styles.logo} />
        </FadeIn>
        <FadeIn durationMs={300} style={[styles.block, bottomPadding]}>
          <Text {...getBaseTextStyle().props} style={styles.footer}>
            Powered by Velto
          </Text>
        </FadeIn>
      </SafeAreaView>
    </View>
  );
}

/** Shows the logo over its children while they load, or while one of them uses `useShowLogoUntilUnmount`. */
export function LogoOverlay({ children }: PropsWithChildren) {
  const [holders, setHolders] = useState(0);
  const [hasBeenSeen, setHasBeenSeen] = useState(false);
  const [hold] = useState(() => () => {
    setHolders((count) => count + 1);
    return () => setHolders((count) => count - 1);
  });
  return (
    <LogoContext value={{ hasBeenSeen, hold }}>
      <Suspense fallback={<Loading />}>{children}</Suspense>
      {holders > 0 && <LogoPicture onSeen={setHasBeenSeen} />}
    </LogoContext>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill },
  screen: { flex: 1, alignItems: 'center', backgroundColor: Colors.PRIMARY_GROUND },
  // The auto margins above the logo and the footer share the free height, so that the logo is centred.
  block: { marginTop: 'auto' },
  logo: { marginBottom: 50 },
  footer: { color: Colors.ON_PRIMARY, fontFamily: Fonts.SEMIBOLD, fontSize: 14, lineHeight: 18 },
});
