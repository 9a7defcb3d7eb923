import { type ComponentRef, memo, type ReactNode, type Ref } from 'react';
// biome-ignore lint/style/noRestrictedImports: all other files use this component instead of `Text`
import { Platform, Text, type TextProps } from 'react-native';
import { useFlatStyle } from '@/hooks/useFlatStyle';
import { testProperties } from '@/ui/testProperties';
import { getBaseTextStyle } from './baseText';
import { preventBreakAfterDash } from './preventBreakAfterDash';
import { getTextStyle, isStyleFlag, type StyleFlag } from './textStyles';

export type TextComponentProps = TextProps & { [Flag in StyleFlag]?: boolean } & {
  ref?: Ref<ComponentRef<typeof Text>>;
};

function separateFlags(props: TextComponentProps): { flags: StyleFlag[]; textProps: TextProps } {
  const flags: StyleFlag[] = [];
  const textProps: Record<string, unknown> = {};
  for (const [name, value] of Object.entries(props)) {
    if (!isStyleFlag(name)) {
      textProps[name] = value;
    } else if (value) {
      flags.push(name);
    }
  }
  return { flags, textProps };
}

function getIdentifier(testID: string | undefined, children: ReactNode): string | undefined {
  return testID || (typeof children === 'string' ? children : undefined);
}

/** A phone number, with the punctuation after it. */
const PHONE_NUMBER = /\([\d*]{3}\) [\d*]{3}-[\d*]{4}\S*/;

/** Browsers can break a line after a hyphen, even inside a phone number. */
const ON_ONE_LINE: object = Platform.OS === 'web' ? { display: 'inline-block' } : {};

/** Keeps each phone number on one line. */
function preventNumberBreaks(text: string): ReactNode {
  const [number] = PHONE_NUMBER.exec(text) ?? [];
  if (!number) {
    return preventBreakAfterDash(text);
  }
  const start = text.indexOf(number);
  return (
    <>
      {preventBreakAfterDash(text.slice(0, start))}
      <Text style={ON_ONE_LINE}>{number.replace(' ', '\u00a0')}</Text>
      {preventNumberBreaks(text.slice(start + number.length))}
    </>
  );
}

/**
 * Text with flags for its style, such as `bold`. Later flags override earlier flags, and `style` overrides all flags.
 */
export const TextComponent = memo(function TextComponent({ style, testID, ...props }: TextComponentProps) {
  const { flags, textProps } = separateFlags(props);
  const flagStyle = getTextStyle(flags);
  const mergedStyle = useFlatStyle(style ? [flagStyle, style] : flagStyle);
  return (
    <Text
      {...getBaseTextStyle().props}
      {...testProperties(getIdentifier(testID, props.children))}
      style={mergedStyle}
      {...textProps}
    >
      {typeof props.children === 'string' ? preventNumberBreaks(props.children) : props.children}
    </Text>
  );
});
