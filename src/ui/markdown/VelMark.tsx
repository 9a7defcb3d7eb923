/*
 * Connects the Markdown renderer to the app: it decodes HTML entities, combines default styles
 * with those of the caller, and supplies the function that opens links. Decoding comes before
 * parsing, so the parser sees the decoded characters.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { testProperties } from '@/ui/testProperties';
import { decode } from '@/ui/text/decode';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { Markdown } from './Markdown';
import { useLinking } from './useLinking';

interface VelMarkProps {
  markdown: string;
  /** Set for texts without HTML entities. Texts from the server can contain them. */
  skipDecode?: boolean;
  /**
   * Each style comes after its default, so it replaces only the properties it sets. `Markdown`
   * applies `text` after `paragraph`, so a `fontSize` set only in `paragraph` gives way to the 14
   * of the default text.
   */
  styles?: {
    view?: StyleProp<ViewStyle>;
    paragraph?: StyleProp<TextStyle>;
    text?: StyleProp<TextStyle>;
    link?: StyleProp<TextStyle>;
  };
  testID?: string;
}

/** Text with Markdown syntax, such as a disclosure. */
export function VelMark({ markdown, skipDecode = false, styles = {}, testID = 'markdown' }: VelMarkProps) {
  const openLink = useLinking();
  return (
    <View {...testProperties(testID)}>
      <Markdown
        text={skipDecode ? markdown : decode(markdown)}
        style={styles.view}
        styles={{
          paragraph: [base.paragraph, styles.paragraph],
          text: [base.text, styles.text],
          link: [base.link, styles.link],
        }}
        onLink={openLink}
      />
    </View>
  );
}

const base = StyleSheet.create({
  paragraph: { marginTop: 0, marginBottom: 0, fontSize: 14 },
  text: { fontFamily: Fonts.REGULAR, fontSize: 14, lineHeight: 18, color: Colors.TEXT.BLACK },
  link: { color: Colors.SECONDARY, textDecorationLine: 'underline' },
});
