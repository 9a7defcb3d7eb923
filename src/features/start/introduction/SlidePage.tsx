import { StyleSheet, View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { TextComponent } from '@/ui/text/TextComponent';
import type { PageSize } from './PagedSlider';
import type { Slide } from './useAppIntroSlides';

const IMAGE_SIZE = 320;
/** The illustration rests on the line between both parts. */
const PARTS = { image: 8, texts: 6 };

export function SlidePage({ slide: { title, text, image }, size }: { slide: Slide; size: PageSize }) {
  const imageHeight = (size.height * PARTS.image) / (PARTS.image + PARTS.texts);
  // Small phones have less room than the illustration wants.
  const imageSize = Math.min(IMAGE_SIZE, size.width, imageHeight);
  return (
    <View style={size}>
      <View style={styles.image} aria-hidden>
        <SvgXml xml={image} width={imageSize} height={imageSize} />
      </View>
      <View style={styles.texts}>
        <TextComponent bold black centered role="heading" style={styles.title}>
          {title}
        </TextComponent>
        <TextComponent p1 centered>
          {text}
        </TextComponent>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  image: { flex: PARTS.image, alignItems: 'center', justifyContent: 'flex-end' },
  texts: { flex: PARTS.texts, paddingTop: 32, paddingHorizontal: 32, gap: 12 },
  title: { fontSize: 26, lineHeight: 32 },
});
