import { StyleSheet } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

/** Styles for the rows of the home feed. A row without a progress bar is `FEED_ROW_HEIGHT` points high. */
export const styles = StyleSheet.create({
  container: {
    borderBottomWidth: 1,
    borderBottomColor: Colors.BORDER_GREY,
    paddingVertical: 12,
    overflow: 'visible',
  },
  // A gap instead of margins, so that wrapped elements start at the left edge.
  row: { flexDirection: 'row', columnGap: 8 },
  icon: { alignSelf: 'center', padding: 5, borderRadius: 100 },
  left: { flexShrink: 1, alignSelf: 'flex-start' },
  headerText: { fontFamily: Fonts.REGULAR, color: Colors.TEXT.BLACK, fontSize: 16, lineHeight: 20, flexShrink: 1 },
  subHeaderText: {
    fontFamily: Fonts.REGULAR,
    color: Colors.TEXT.MEDIUM_GREY,
    fontSize: 12,
    lineHeight: 15,
    flexShrink: 1,
    marginTop: 2,
  },
  tag: { margin: 0, alignSelf: 'flex-start' },
  right: { flexGrow: 1, alignItems: 'flex-end' },
  amount: {
    fontFamily: Fonts.REGULAR,
    color: Colors.TEXT.BLACK,
    fontSize: 16,
    lineHeight: 20,
    flexGrow: 1,
    marginLeft: 4,
  },
  progressContainer: { paddingVertical: 12 },
  progress: { position: 'absolute', top: -2, bottom: -2, right: -4, borderRadius: 12 },
  bold: { fontFamily: Fonts.BOLD },
  semiBold: { fontFamily: Fonts.MEDIUM },
  /** For the first row. */
  start: { paddingTop: 0 },
  /** For the last row. */
  end: { borderBottomWidth: 0, paddingBottom: 0 },
  waitMessage: { fontFamily: Fonts.MEDIUM, fontSize: 14, color: Colors.TEXT.DARK_GREY, marginBottom: 20 },
});

/** Top padding, title, gap, subtitle, bottom padding and border of a row. */
export const FEED_ROW_HEIGHT = 12 + 20 + 2 + 15 + 12 + 1;
