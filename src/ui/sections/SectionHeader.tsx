import { memo, type ReactElement } from 'react';
import {
  Platform,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { useLineLimitUnlessLargeText, useTextScale } from '@/ui/inputs/textScale';
import { testProperties } from '@/ui/testProperties';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

interface SectionHeaderProps extends ViewProps {
  section: { title: string };
  /** Stands at the right end. */
  sectionRight?: () => ReactElement | null;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /** Tells this title from those of other sections. */
  testID?: string;
}

/** The title of a section, on a band in a tint of the institution's colour. */
export const SectionHeader = memo(function SectionHeader({
  section: { title },
  sectionRight,
  style,
  titleStyle,
  testID,
  focusable = false,
  accessibilityRole = 'header',
  accessibilityLabel = title,
  accessibilityHint = '',
  ...props
}: SectionHeaderProps) {
  const lineLimit = useLineLimitUnlessLargeText(1);
  const isLarge = useTextScale() > 1;
  return (
    <View
      testID="section-header"
      accessibilityRole={accessibilityRole}
      accessibilityLabel={accessibilityLabel}
      accessibilityHint={accessibilityHint}
      style={[styles.ground, style]}
    >
      <View style={[styles.band, isLarge && styles.wrapping]}>
        <View {...props} focusable={focusable} style={[styles.titleBox, isLarge && styles.largeTitleBox]}>
          <TextComponent
            accessibilityRole={TITLE_ROLE}
            numberOfLines={lineLimit}
            {...testProperties(testID ? `section-header-title-${testID}` : 'section-header-title')}
            style={[styles.title, titleStyle]}
          >
            {title}
          </TextComponent>
        </View>
        <View style={styles.right}>{sectionRight?.()}</View>
      </View>
    </View>
  );
});

/** A phone reads the text, a browser the box around it, which would make two headings of one. */
const TITLE_ROLE = Platform.OS === 'web' ? undefined : 'header';

const styles = StyleSheet.create({
  ground: { backgroundColor: Colors.WHITE },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    paddingVertical: 12,
    paddingHorizontal: 20,
    backgroundColor: Colors.PRIMARY_10,
  },
  // What doesn't fit beside a large title stands below it.
  wrapping: { flexWrap: 'wrap', rowGap: 4 },
  titleBox: { flexShrink: 1 },
  // Leaves a chevron its place beside a title of several lines.
  largeTitleBox: { maxWidth: '85%' },
  right: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  title: { fontFamily: Fonts.SEMIBOLD, fontSize: 16, color: Colors.BLACK },
});
