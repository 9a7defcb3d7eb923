// biome-ignore lint/style/noRestrictedImports: this is the component that stands for it everywhere else
import { StyleSheet, Text, type TextProps } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { withBaseText } from './baseText';

const flagStyles = StyleSheet.create({
  black: { color: Colors.BLACK },
  white: { color: Colors.WHITE },
  h2: { fontSize: 24, fontFamily: Fonts.BOLD },
  h3: { fontSize: 20, fontFamily: Fonts.BOLD },
  p1: { fontSize: 16, lineHeight: 22 },
  semiBold: { fontFamily: Fonts.SEMIBOLD },
});

type StyleFlag = keyof typeof flagStyles;

function isStyleFlag(name: string): name is StyleFlag {
  return name in flagStyles;
}

export type TextComponentProps = TextProps & { [Flag in StyleFlag]?: boolean };

/** A text with flags for its looks. Of two flags that set the same, the one given later wins; `style` wins over all. */
export function TextComponent({ style, ...props }: TextComponentProps) {
  const textProps = Object.fromEntries(Object.entries(props).filter(([name]) => !isStyleFlag(name)));
  const flags = Object.entries(props).flatMap(([name, isOn]) => (isStyleFlag(name) && isOn ? [name] : []));
  return <Text {...withBaseText({ ...textProps, style: [flags.map((flag) => flagStyles[flag]), style] })} />;
}
