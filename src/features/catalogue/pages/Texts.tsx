/*
 * Shows the logo, the text styles, the display typeface and rendered Markdown one below the other,
 * without state. The lists of flags drive the text examples: each entry becomes a prop of
 * `TextComponent` and is also printed, so that a sample names its own style.
 */
import { StyleSheet, View } from 'react-native';
import { InstitutionLogo } from '@/ui/logo/InstitutionLogo';
import { VelMark } from '@/ui/markdown';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { ComponentExample, Page } from '../ComponentExample';

/**
 * Each entry must be the exact name of a boolean prop, because `{ [flag]: true }` turns `h1` into
 * `<TextComponent h1>`. It is also the React key, so it may appear once per list.
 */
const SIZES = ['h1', 'h2', 'h3', 'h4', 'h5', 'p1', 'p2', 'p3', 'medium', 'small', 'tiny', 'label'] as const;
const LOOKS = ['bold', 'semiBold', 'upper', 'centered', 'right'] as const;
/**
 * `white` is left out, because it needs the dark box that is drawn after these samples.
 */
const COLORS = ['black', 'dark', 'mediumGrey', 'primary', 'secondary', 'link', 'red', 'error'] as const;

/**
 * Covers a heading, emphasis, both kinds of list, a quote and a link. The lines start at the
 * margin because indentation would become part of the string, and Markdown gives leading spaces a
 * meaning.
 */
const MARKDOWN = `## Before you wire

Money that has been *wired* can't be **called back**. Call the recipient first:

1. at a number that you know,
2. and never at one from an e-mail.

- Wires leave until 4 p.m.
- Later ones wait until the next business day.

> We will never ask for your password.

See our [wire agreement](https://mapleriver.example/wires).`;

export function Texts() {
  return (
    <Page>
      <ComponentExample name="InstitutionLogo">
        <View style={styles.brand}>
          <InstitutionLogo />
        </View>
      </ComponentExample>
      <ComponentExample name="TextComponent">
        {SIZES.map((flag) => (
          <TextComponent key={flag} {...{ [flag]: true }}>
            {flag}: Your money, in good hands
          </TextComponent>
        ))}
        {LOOKS.map((flag) => (
          <TextComponent key={flag} {...{ [flag]: true }}>
            {flag}: Your money, in good hands
          </TextComponent>
        ))}
        {COLORS.map((flag) => (
          <TextComponent key={flag} {...{ [flag]: true }}>
            {flag}: Your money, in good hands
          </TextComponent>
        ))}
        <View style={styles.dark}>
          <TextComponent white>white: Your money, in good hands</TextComponent>
        </View>
      </ComponentExample>
      <ComponentExample name="Display typeface">
        {Object.entries(Fonts.MATIERE).map(([weight, fontFamily]) => (
          <TextComponent key={weight} black style={{ fontFamily, fontSize: 22 }}>
            $12,480.16
          </TextComponent>
        ))}
      </ComponentExample>
      <ComponentExample name="VelMark">
        <VelMark markdown={MARKDOWN} />
      </ComponentExample>
    </Page>
  );
}

const styles = StyleSheet.create({
  brand: { paddingTop: 24, paddingBottom: 4, borderRadius: 8, backgroundColor: Colors.PRIMARY_GROUND },
  dark: { padding: 12, borderRadius: 4, backgroundColor: Colors.DARK_GREY },
});
