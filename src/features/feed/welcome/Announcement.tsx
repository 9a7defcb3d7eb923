/*
 * Shows the institution's announcement as a banner that can be closed and, if long, expanded. The
 * container hook decides on visibility and expansion, while this component measures the text to
 * find out whether a "more" button is needed. The measured height is compared with two lines at
 * the current text scale, so both depend on the same line height.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import { INPUT_HIT_SLOP } from '@/constants';
import { useA11yInfo } from '@/hooks/A11yInfoProvider';
import { HitSlopArea } from '@/ui/buttons/HitSlopArea';
import { Icon } from '@/ui/icon/Icon';
import { useTextScale } from '@/ui/inputs/textScale';
import { VelMark } from '@/ui/markdown';
import { testProperties } from '@/ui/testProperties';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { useAnnouncementContainer } from './useAnnouncementContainer';
import { useAnnouncementLabels } from './useAnnouncementLabels';

/**
 * Used for the text and for the clamp alike. If the two differed, the clamp would cut through a
 * line.
 */
export const LINE_HEIGHT = 18;

/** The institution's announcement to all members. Clamped to two lines until expanded, except at large font sizes. */
export function Announcement() {
  const { announcement, visible, expanded, close, toggle } = useAnnouncementContainer();
  const labels = useAnnouncementLabels();
  const { isScreenReaderEnabled } = useA11yInfo();
  // Zero until the first layout, so the button can't appear before the text has been measured.
  const [textHeight, setTextHeight] = useState(0);
  // 36 points at normal size, 54 at a scale of 1.5. The measured height is rounded down before the
  // comparison, so that a fraction such as 36.4 doesn't count as a third line.
  const twoLines = 2 * LINE_HEIGHT * useTextScale();
  // Screen readers always get the full text, so they need no "more" button.
  const isOverflowing = Math.floor(textHeight) > twoLines && !isScreenReaderEnabled;
  // Applies to short texts too, where it changes nothing, because `maxHeight` is just an upper
  // limit.
  const isClamped = !isScreenReaderEnabled && !expanded;

  // Has to stay below the hooks, which must run in every render.
  if (!announcement || !visible) {
    return null;
  }
  // The scroll view never scrolls by hand. It is there because it reports the full height of its
  // content even while `maxHeight` cuts it off. The measurement therefore stays the same when the
  // text is expanded, and the button remains for collapsing it again.
  return (
    <View {...testProperties('feed-announcement')} style={styles.banner}>
      <View style={styles.row}>
        <ScrollView
          scrollEnabled={false}
          showsVerticalScrollIndicator={false}
          onContentSizeChange={(_width, height) => setTextHeight(height)}
          {...testProperties('announcement-scroll-view')}
          style={isClamped && { maxHeight: twoLines }}
        >
          <VelMark skipDecode markdown={announcement} styles={MARKDOWN_STYLES} />
        </ScrollView>
        <Icon
          icon="x"
          size={16}
          color={Colors.PRIMARY}
          accessible
          accessibilityLabel={labels.closeLabel}
          accessibilityHint={labels.closeHint}
          onPress={() => {
            close();
            logFirebaseEvent('dismiss_announcement');
          }}
          {...testProperties('feed-close-announcement')}
        />
      </View>
      {isOverflowing && (
        <TouchableOpacity accessibilityRole="button" hitSlop={INPUT_HIT_SLOP} onPress={toggle} style={styles.switch}>
          <TextComponent {...testProperties('announcement-expand')} style={styles.switchText}>
            {expanded ? labels.overflowLess : labels.overflowMore}
          </TextComponent>
          <HitSlopArea hitSlop={INPUT_HIT_SLOP} />
        </TouchableOpacity>
      )}
    </View>
  );
}

/**
 * The shadow properties work on iOS, while `elevation` gives the banner its shadow on Android.
 */
const styles = StyleSheet.create({
  banner: {
    padding: 16,
    borderRadius: 4,
    backgroundColor: Colors.PRIMARY_MIX_WHITE_05,
    shadowColor: Colors.BLACK,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.12,
    shadowRadius: 12,
    elevation: 4,
  },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 16 },
  switch: { alignSelf: 'flex-start', marginTop: 4 },
  switchText: { fontFamily: Fonts.SEMIBOLD, fontSize: 12, lineHeight: 16, color: Colors.SECONDARY },
});

/**
 * `lineHeight` must remain the one that the clamp is computed from. A gap between paragraphs would
 * add height that the two-line limit doesn't include.
 */
const MARKDOWN_STYLES = StyleSheet.create({
  view: { gap: 0 },
  text: { fontFamily: Fonts.REGULAR, fontSize: 14, lineHeight: LINE_HEIGHT },
  link: { color: Colors.SECONDARY, textDecorationLine: 'underline' },
});
