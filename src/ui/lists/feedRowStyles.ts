import { StyleSheet } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

/** The rows of the home feed. One without a loader's or a percentage's additions is `FEED_ROW_HEIGHT` high. */
export const styles = StyleSheet.create({
  container: {
    borderBottomWidth: 1,
    borderBottomColor: Colors.BORDER_GREY,
    paddingVertical: 12,
    overflow: 'visible',
  },
  // The gap is the row's, so that what large texts push to a line of its own begins at the edge.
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
  /** The first row. */
  start: { paddingTop: 0 },
  /** The last row. */
  end: { borderBottomWidth: 0, paddingBottom: 0 },
  waitMessage: { fontFamily: Fonts.MEDIUM, fontSize: 14, color: Colors.TEXT.DARK_GREY, marginBottom: 20 },
});

/** Its paddings, its two lines with the gap between them, and its border. */
export const FEED_ROW_HEIGHT = 12 + 20 + 2 + 15 + 12 + 1;
