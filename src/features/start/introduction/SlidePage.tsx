/*
 * Lays out one slide, with the illustration above a heading and a text. The page has the size
 * measured by the slider and scrolls vertically if a long text or a large font needs more room.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import type { PageSize } from './PagedSlider';
import type { Slide } from './useAppIntroSlides';

/**
 * Upper limit for the side of the square illustration.
 */
const IMAGE_SIZE = 320;
/** Fraction of the page height for the illustration. */
const IMAGE_PART = 8 / 14;
/** Smaller fraction with a large font size, because the text needs more space. */
const SMALL_IMAGE_PART = 4 / 14;

export function SlidePage({ slide: { title, text, image }, size }: { slide: Slide; size: PageSize }) {
  // A page height of 700 gives the illustration 400, or 200 with large text.
  const height = size.height * (useIsLargeText() ? SMALL_IMAGE_PART : IMAGE_PART);
  // The square must fit both ways: on a page 390 wide, a height of 400 gives 320 and a height of
  // 200 gives 200.
  const imageSize = Math.min(IMAGE_SIZE, size.width, height);
  return (
    <ScrollView bounces={false} style={size}>
      <View style={[styles.image, { height }]} aria-hidden>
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
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  image: { alignItems: 'center', justifyContent: 'flex-end' },
  texts: { paddingTop: 32, paddingHorizontal: 32, gap: 12 },
  title: { fontSize: 26, lineHeight: 32 },
});
