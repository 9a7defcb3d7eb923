import { createContext, type PropsWithChildren, Suspense, use, useEffect, useLayoutEffect, useState } from 'react';
// biome-ignore lint/style/noRestrictedImports: the application's text component loads more than this picture may wait for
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
  /** It has been in front for as long as a member needs to see it. */
  hasBeenSeen: boolean;
  /** Keeps it in front until the returned function is called. */
  hold(): () => void;
}

const LogoContext = createContext<Logo>({ hasBeenSeen: true, hold: () => () => {} });

/** Keeps the logo in front of everything for as long as the caller is there, and tells whether it has been seen. */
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

/** Shows the logo while its content loads, and for as long as anything in there keeps it in front. */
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
  // Two equal margins share the free height: the logo stands in the middle and the footer rests at the bottom.
  block: { marginTop: 'auto' },
  logo: { marginBottom: 50 },
  footer: { color: Colors.ON_PRIMARY, fontFamily: Fonts.SEMIBOLD, fontSize: 14, lineHeight: 18 },
});
