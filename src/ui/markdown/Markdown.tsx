import { lexer, type Token, type Tokens } from 'marked';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

interface Surroundings {
  styles: Record<'paragraph' | 'text' | 'link', StyleProp<TextStyle>>;
  onLink(url: string): void;
}

/** Calls back for each piece with a key, which is the place where the piece ends in its text. */
function mapPieces<Piece extends { raw: string }>(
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
      // Tags have no meaning here, only what stands between them.
      return token.text.replace(/<br\s*\/?>/gi, '\n').replace(/<[^>]*>/g, '');
    default:
      return 'text' in token ? token.text : token.raw;
  }
}

/** What stands inside a line. A text inside another starts afresh, so each is given the look of those around it. */
function drawInline(tokens: readonly Token[], look: StyleProp<TextStyle>, surroundings: Surroundings): ReactNode[] {
  return mapPieces(tokens, (token, key) => {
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
        {drawInline(parts, innerLook, surroundings)}
      </TextComponent>
    );
  });
}

function drawList({ items, ordered, start }: Tokens.List, surroundings: Surroundings): ReactNode[] {
  return mapPieces(items, (item, key, index) => (
    <View key={key} style={blocks.item}>
      <TextComponent style={surroundings.styles.text}>{ordered ? `${Number(start) + index}.` : '•'}</TextComponent>
      <View style={blocks.itemText}>{drawBlocks(item.tokens, surroundings)}</View>
    </View>
  ));
}

function isList(token: Token): token is Tokens.List {
  return token.type === 'list';
}

function drawBlocks(tokens: readonly Token[], surroundings: Surroundings): ReactNode[] {
  return mapPieces(tokens, (token, key) => {
    if (token.type === 'space' || token.type === 'def') {
      return null;
    }
    if (token.type === 'hr') {
      return <View key={key} style={blocks.rule} />;
    }
    if (isList(token)) {
      return <View key={key}>{drawList(token, surroundings)}</View>;
    }
    const parts = getParts(token);
    if (token.type === 'blockquote' && parts) {
      return (
        <View key={key} style={blocks.quote}>
          {drawBlocks(parts, surroundings)}
        </View>
      );
    }
    const { paragraph, text } = surroundings.styles;
    const look = [paragraph, text, token.type === 'heading' && inline.heading];
    return (
      <TextComponent key={key} style={look}>
        {parts ? drawInline(parts, look, surroundings) : getPlainText(token)}
      </TextComponent>
    );
  });
}

/** What may mean more than itself: at the ends of a text, anywhere in it, and as the start of an address. */
const MARKUP = /^(?:[\s\d+=-]|$)|\s$|[\\`*_[\]<>#~|&@\t\n\r]|:\/\/|www\./i;

/** Plain words are most of what there is, and need no parser. Loading it takes longer than all the rest of a screen. */
function parse(text: string): readonly Token[] {
  const words: Tokens.Text = { type: 'text', raw: text, text };
  return MARKUP.test(text) ? lexer(text) : [{ ...words, type: 'paragraph', tokens: [words] }];
}

interface MarkdownProps extends Surroundings {
  text: string;
  style?: StyleProp<ViewStyle>;
}

/** Draws headings, emphasis, lists, quotations and links. Anything else shows as the text that it is. */
export function Markdown({ text, style, ...surroundings }: MarkdownProps) {
  return <View style={[blocks.all, style]}>{drawBlocks(parse(text), surroundings)}</View>;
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
