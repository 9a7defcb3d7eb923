import { lexer, type Token, type Tokens } from 'marked';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

interface RenderOptions {
  styles: Record<'paragraph' | 'text' | 'link', StyleProp<TextStyle>>;
  onLink(url: string): void;
}

/** Like `map`, but passes a React key for each piece: the position in the text at which the piece ends. */
function mapWithKeys<Piece extends { raw: string }>(
  pieces: readonly Piece[],
  draw: (piece: Piece, key: number, index: number) => ReactNode,
): ReactNode[] {
  let end = 0;
  return pieces.map((piece, index) => {
    end += piece.raw.length;
    return draw(piece, end, index);
  });
}

function getParts(token: Token): readonly Token[] | undefined {
  return 'tokens' in token ? token.tokens : undefined;
}

function getPlainText(token: Token): string {
  switch (token.type) {
    case 'br':
      return '\n';
    case 'html':
      // HTML isn't supported, so only the text between the tags is kept.
      return token.text.replace(/<br\s*\/?>/gi, '\n').replace(/<[^>]*>/g, '');
    default:
      return 'text' in token ? token.text : token.raw;
  }
}

/**
 * Renders the content of a line. A nested `TextComponent` doesn't inherit styles, so `look` contains those of its
 * parents.
 */
function renderInline(tokens: readonly Token[], look: StyleProp<TextStyle>, surroundings: RenderOptions): ReactNode[] {
  return mapWithKeys(tokens, (token, key) => {
    const parts = getParts(token);
    const isLink = token.type === 'link';
    const ownLook = isLink ? surroundings.styles.link : EMPHASIS.get(token.type);
    if (!parts || !ownLook) {
      return getPlainText(token);
    }
    const innerLook = [look, ownLook];
    return (
      <TextComponent
        key={key}
        style={innerLook}
        {...(isLink && { accessibilityRole: 'link', onPress: () => surroundings.onLink(token.href) })}
      >
        {renderInline(parts, innerLook, surroundings)}
      </TextComponent>
    );
  });
}

function renderList({ items, ordered, start }: Tokens.List, surroundings: RenderOptions): ReactNode[] {
  return mapWithKeys(items, (item, key, index) => (
    <View key={key} style={blocks.item}>
      <TextComponent style={surroundings.styles.text}>{ordered ? `${Number(start) + index}.` : '•'}</TextComponent>
      <View style={blocks.itemText}>{renderBlocks(item.tokens, surroundings)}</View>
    </View>
  ));
}

function isList(token: Token): token is Tokens.List {
  return token.type === 'list';
}

function renderBlocks(tokens: readonly Token[], surroundings: RenderOptions): ReactNode[] {
  return mapWithKeys(tokens, (token, key) => {
    if (token.type === 'space' || token.type === 'def') {
      return null;
    }
    if (token.type === 'hr') {
      return <View key={key} style={blocks.rule} />;
    }
    if (isList(token)) {
      return <View key={key}>{renderList(token, surroundings)}</View>;
    }
    const parts = getParts(token);
    if (token.type === 'blockquote' && parts) {
      return (
        <View key={key} style={blocks.quote}>
          {renderBlocks(parts, surroundings)}
        </View>
      );
    }
    const { paragraph, text } = surroundings.styles;
    const look = [paragraph, text, token.type === 'heading' && inline.heading];
    return (
      <TextComponent key={key} style={look}>
        {parts ? renderInline(parts, look, surroundings) : getPlainText(token)}
      </TextComponent>
    );
  });
}

/** Matches possible Markdown syntax: at the start or end of a text, anywhere in it, or as part of a URL. */
const MARKUP = /^(?:[\s\d+=-]|$)|\s$|[\\`*_[\]<>#~|&@\t\n\r]|:\/\/|www\./i;

/**
 * Parses Markdown. Most texts are plain and don't need the parser, which takes longer to load than the rest of a
 * screen.
 */
function parse(text: string): readonly Token[] {
  const words: Tokens.Text = { type: 'text', raw: text, text };
  return MARKUP.test(text) ? lexer(text) : [{ ...words, type: 'paragraph', tokens: [words] }];
}

interface MarkdownProps extends RenderOptions {
  text: string;
  style?: StyleProp<ViewStyle>;
}

/** Renders headings, emphasis, lists, quotes and links. Any other syntax is displayed as plain text. */
export function Markdown({ text, style, ...surroundings }: MarkdownProps) {
  return <View style={[blocks.all, style]}>{renderBlocks(parse(text), surroundings)}</View>;
}

const inline = StyleSheet.create({
  strong: { fontFamily: Fonts.BOLD },
  em: { fontFamily: Fonts.ITALIC.REGULAR },
  del: { textDecorationLine: 'line-through' },
  heading: { fontFamily: Fonts.BOLD, fontSize: 16, lineHeight: 22 },
});

const EMPHASIS = new Map<string, TextStyle>([
  ['strong', inline.strong],
  ['em', inline.em],
  ['del', inline.del],
]);

const blocks = StyleSheet.create({
  all: { gap: 12 },
  item: { flexDirection: 'row', gap: 8 },
  itemText: { flex: 1, gap: 4 },
  quote: { gap: 12, paddingLeft: 12, borderLeftWidth: 2, borderLeftColor: Colors.LIGHT_GREY },
  rule: { height: 1, backgroundColor: Colors.BORDER_GREY },
});
