import { TextComponent, type TextComponentProps } from '@/ui/text/TextComponent';
import type { TextChunk } from './matchTextMulti';

/** A text with the matches of a search in bold. */
export function TextMatch({ matches, ...look }: Omit<TextComponentProps, 'children'> & { matches: TextChunk[] }) {
  return (
    <TextComponent {...look}>
      {matches.map(({ key, text, match }) => (
        <TextComponent key={key} {...look} bold={match}>
          {text}
        </TextComponent>
      ))}
    </TextComponent>
  );
}
