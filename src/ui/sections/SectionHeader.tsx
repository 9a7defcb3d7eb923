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
  /** Rendered at the right end of the header. */
  sectionRight?: () => ReactElement | null;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /** Suffix for the `testID` of the title. */
  testID?: string;
}

/** Title of a section, on a light tint of the institution's colour. */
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

/** On phones, the title text has the role of a heading. In browsers, the view around the text has this role. */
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
  // `sectionRight` wraps to the next line if it doesn't fit beside a large title.
  wrapping: { flexWrap: 'wrap', rowGap: 4 },
  titleBox: { flexShrink: 1 },
  // Leaves space for a chevron beside a title with several lines.
  largeTitleBox: { maxWidth: '85%' },
  right: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  title: { fontFamily: Fonts.SEMIBOLD, fontSize: 16, color: Colors.BLACK },
});
