/*
 * Heading of a form section with a line below it, marked as a header for screen readers; `style`
 * applies to the text only.
 */
import type { StyleProp, TextStyle } from 'react-native';
import { TextComponent } from '@/ui/text/TextComponent';
import { ItemSeparator } from './ItemSeparator';

export function FormHeader({ title, style }: { title: string; style?: StyleProp<TextStyle> }) {
  return (
    <>
      <TextComponent p1 bold primary accessibilityRole="header" style={style}>
        {title}
      </TextComponent>
      <ItemSeparator />
    </>
  );
}
