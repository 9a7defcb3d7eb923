import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { useIsLargeText, useLimitedSize } from '@/ui/inputs/textScale';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { useMiscellaneousContainer } from './useMiscellaneousContainer';

/** Links to pages that don't require a sign-in. */
export function Links() {
  const { t } = useL10n();
  const { navigateTo, hasLocator } = useMiscellaneousContainer();
  const isLarge = useIsLargeText();
  const fontSize = useLimitedSize(12, LARGEST_SCALE);
  /** The vertical offset of each link by its route. Links with different offsets are on different lines. */
  const [offsets, setOffsets] = useState<Record<string, number>>({});
  const links = [
    {
      route: 'UnauthenticatedInstitution',
      label: t('login-link-contact', 'CONTACT'),
      testID: 'login-contact',
    },
    {
      route: 'UnauthenticatedLocator',
      label: t('login-link-locate', 'LOCATE'),
      testID: 'login-branches-atms',
    },
    {
      route: 'UnauthenticatedLegal',
      label: t('login-link-legal', 'LEGAL'),
      testID: 'login-legal',
    },
  ] as const;
  const shown = links.filter(({ route }) => hasLocator || route !== 'UnauthenticatedLocator');
  return (
    <View style={styles.row}>
      {shown.map(({ route, label, testID }, index) => (
        <View
          key={route}
          onLayout={({ nativeEvent }) => setOffsets((known) => ({ ...known, [route]: nativeEvent.layout.y }))}
          style={[
            styles.link,
            isLarge && styles.crowded,
            index > 0 && styles.separated,
            offsets[route] !== offsets[shown[index - 1]?.route ?? route] && styles.firstOfLine,
          ]}
        >
          <Button
            type="plain"
            label={label}
            onPress={() => navigateTo(route)}
            textStyle={[styles.text, { fontSize }]}
            testID={testID}
          />
        </View>
      ))}
    </View>
  );
}

/** Maximum font scale at which all links fit on one line. */
const LARGEST_SCALE = 1.6;

const styles = StyleSheet.create({
  // The gap between the lines leaves space for the touch areas of the links.
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: 28, paddingVertical: 16 },
  link: { paddingHorizontal: 16 },
  crowded: { paddingHorizontal: 6 },
  separated: { borderLeftWidth: 1, borderLeftColor: Colors.LIGHT_GREY },
  // The border stays, but is transparent, so that the link keeps its width.
  firstOfLine: { borderLeftColor: 'transparent' },
  text: { color: Colors.PRIMARY, fontFamily: Fonts.BOLD, lineHeight: 16, letterSpacing: 0.5 },
});
