/*
 * Builds the older colour constants and styles that screens share, from the institution's colours,
 * the palette and the fonts. Everything is computed when the module loads, so later changes to the
 * configuration have no effect. The plain constants keep the institution's colours as configured,
 * while the coloured buttons take a background and a label from the palette that are chosen as a
 * pair. Recurring shapes are plain objects that are spread into entries of the style sheet, so one
 * edit can change several styles.
 */
import Color from 'color';
import { Platform, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Fonts as FONT } from './fonts';
import {
  INSTITUTION_LIGHT_PRIMARY_COLOR,
  INSTITUTION_PRIMARY_COLOR,
  INSTITUTION_SECONDARY_COLOR,
  INSTITUTION_TERTIARY_COLOR,
} from './institutionColors';
import { ON_PRIMARY, ON_SECONDARY, PRIMARY, PRIMARY_GROUND, SECONDARY_GROUND } from './palette';

export { FONT };

// Older palette. New screens use the colours of the design system.

export const PRIMARY_COLOR = INSTITUTION_PRIMARY_COLOR;
/**
 * Slightly transparent, with an alpha of 0.9 for an opaque primary colour, so it looks different
 * depending on what lies behind it.
 */
export const LIGHT_PRIMARY_COLOR = INSTITUTION_LIGHT_PRIMARY_COLOR;
/**
 * This and `TERTIARY_COLOR` are as configured, whereas `SECONDARY` and `TERTIARY` in the palette
 * may be darker to reach the contrast that text needs.
 */
export const SECONDARY_COLOR = INSTITUTION_SECONDARY_COLOR;
export const TERTIARY_COLOR = INSTITUTION_TERTIARY_COLOR;
export const TEXT_COLOR = '#4c4c4c';
/**
 * Has the same value as `BACKGROUND_COLOR` but is independent of it. It also colours the borders
 * of form fields and pickers, so a change here shows there too.
 */
export const GRAY = '#D2D6DB';
export const BACKGROUND_COLOR = '#D2D6DB';
export const LIGHT_GRAY = '#F6F6F6';
export const SEPARATOR_GRAY = '#e8e8e8';
export const ICON_GRAY = '#8c8c8c';
export const CHEVRON_GRAY = '#949494';
export const DARK_GRAY = '#4C4C4C';
export const DARK = '#4C4C4C';
export const LIGHT = '#FFFFFF';
/**
 * Darker than `RED` in the palette, which is #D93B3B, so swapping one for the other changes how
 * errors look.
 */
export const ERROR = '#A30000';
export const WARNING_YELLOW = 'rgb(244,215,94)';
export const IGNORE_CONTRAST_COLOR = '#604A15';

/**
 * Belongs on `PRIMARY_GROUND` rather than on `PRIMARY_COLOR`. For #0085CA, for example, this is
 * white, which has a contrast of only about 4.0 on that blue, so the matching ground is a darker
 * blue.
 */
export const PRIMARY_CONTRAST_COLOR = ON_PRIMARY;
export const SECONDARY_CONTRAST_COLOR = ON_SECONDARY;
export const SECONDARY_CONTRAST_TEXT_COLOR = ON_SECONDARY;
/**
 * Removes 95% of the alpha, which leaves an opaque colour at about 0.05, a barely visible tint.
 */
export const PRIMARY_COLOR_GRADIENT = Color(PRIMARY_COLOR).fade(0.95).string();

/** For example "Jan 5 2024, 3:07pm". */
export const DATE_AND_TIME_FORMAT = 'MMM d yyyy, h:mmaaa';
/** For example "Jan 5, 2024". */
export const DATE_FORMAT = 'MMM d, yyyy';

/** Default props of all texts in the app. */
export const baseText = { style: { color: TEXT_COLOR } };

/**
 * Shared by the three button styles, which add their own background and border after spreading it.
 * The radius of 28 is more than half the height of 48, so the ends are fully round.
 */
const bigButton: ViewStyle = {
  height: 48,
  borderRadius: 28,
  marginTop: 10,
  marginBottom: 10,
  alignSelf: 'stretch',
  justifyContent: 'center',
};

/**
 * Used both as an entry of its own and as the start of `textBox`, so a change reaches both. It is
 * typed as a text style because of `fontSize`.
 */
const formBox: TextStyle = {
  height: 52,
  borderColor: GRAY,
  borderWidth: 1,
  fontSize: 16,
  borderRadius: 4,
  marginBottom: 5,
};

/**
 * The shadow's offset, opacity and radius take effect on iOS, and `elevation` draws the shadow on
 * Android, so a change of depth has to be made in both. `feedCard` inherits all of it and adds
 * padding.
 */
const card: ViewStyle = {
  backgroundColor: '#fff',
  borderRadius: 4,
  marginVertical: 8,
  marginHorizontal: 16,
  shadowColor: 'rgb(0, 0, 0)',
  shadowOffset: { width: 0, height: 1 },
  shadowOpacity: 0.2,
  shadowRadius: 6,
  elevation: 1,
};

/** Colours for the calendar component. They aren't styles, so they can't be part of the style sheet below. */
const calendar = {
  calendarBackground: PRIMARY_COLOR,
  todayTextColor: SECONDARY_COLOR,
  selectedDayBackgroundColor: PRIMARY_COLOR,
  arrowColor: PRIMARY_COLOR,
};

/**
 * The weight is paired with a font file per platform: regular with 500 on iOS, semibold with 600
 * on Android. The empty `default` gives the style sheet a valid entry on other platforms, where
 * `Platform.select` would otherwise return undefined.
 */
const toastText = Platform.select<TextStyle>({
  ios: { fontFamily: FONT.REGULAR, fontWeight: '500' },
  android: { fontFamily: FONT.SEMIBOLD, fontWeight: '600' },
  default: {},
});

/**
 * The order within a style array matters for button texts: `buttonText` sets a colour too, so
 * `primaryButtonText` or `secondaryButtonText` must come after it to win. Within one style, the
 * more specific padding wins over `padding`: `feedCardItemStyle` gets 20 at the sides and 13 above
 * and below. The last two digits of #FFFFFF00 are the alpha, so `basicButton` shows the screen
 * behind it.
 */
const styles = StyleSheet.create({
  heading: { paddingTop: 10 },
  loginContainer: { backgroundColor: LIGHT },
  gray: { backgroundColor: GRAY },
  basicButton: { ...bigButton, backgroundColor: '#FFFFFF00', borderColor: DARK_GRAY, borderWidth: 2 },
  primaryButton: { ...bigButton, backgroundColor: PRIMARY_GROUND, borderColor: PRIMARY_GROUND, borderWidth: 1 },
  secondaryButton: { ...bigButton, backgroundColor: SECONDARY_GROUND, borderColor: SECONDARY_GROUND, borderWidth: 1 },
  buttonText: { color: '#333333', textAlign: 'center', fontSize: 16, lineHeight: 20, fontFamily: FONT.SEMIBOLD },
  primaryButtonText: { color: PRIMARY_CONTRAST_COLOR, textAlign: 'center' },
  secondaryButtonText: { color: SECONDARY_CONTRAST_COLOR, textAlign: 'center' },
  buttonIcon: { paddingRight: 10 },
  buttonSpinner: { position: 'absolute', right: 20, bottom: 1 },
  darkSpinner: { color: DARK },
  lightSpinner: { color: LIGHT },
  centered: { textAlign: 'center' },
  formBox,
  textBox: {
    ...formBox,
    paddingHorizontal: 12,
    paddingVertical: 15,
    fontFamily: FONT.REGULAR,
    color: DARK_GRAY,
    alignItems: 'center',
  },
  picker: { borderColor: GRAY, borderWidth: 1, borderRadius: 4, marginVertical: 5 },
  pickerItemStyle: { fontFamily: FONT.REGULAR, color: DARK_GRAY },
  freeFloating: { paddingHorizontal: 20 },
  scrollScreenHeader: { marginTop: 10, marginLeft: 20, fontSize: 22, fontFamily: FONT.BOLD, color: '#333333' },
  accessManagerFormTitle: { color: PRIMARY, fontSize: 20, lineHeight: 26, fontWeight: '600' },
  accessManagerFormTitleContainer: {
    paddingTop: 26,
    paddingBottom: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
  card,
  feedCard: { ...card, padding: 10 },
  feedCardItemStyle: {
    flex: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    padding: 13,
    paddingHorizontal: 20,
  },
  feedCardIcon: { fontSize: 13, paddingTop: 2, paddingRight: 4 },
  label: {
    paddingVertical: 2,
    paddingHorizontal: 10,
    backgroundColor: TERTIARY_COLOR,
    margin: 2,
    borderRadius: 14,
    fontWeight: '600',
  },
  tagView: { margin: 2, alignSelf: 'flex-end' },
  tagLabel: { fontFamily: FONT.REGULAR },
  error: { color: ERROR },
  borderError: { borderColor: ERROR },
  errorBlock: { backgroundColor: LIGHT_GRAY, padding: 15, borderRadius: 5, marginBottom: 15 },
  listRow: { marginTop: 5, paddingTop: 5 },
  row: {
    backgroundColor: '#fff',
    elevation: 1,
    borderRadius: 5,
    flex: 1,
    flexDirection: 'row',
    justifyContent: 'flex-start',
    alignItems: 'center',
    padding: 13,
    marginHorizontal: 7,
    marginTop: 7,
    shadowColor: '#9caeaf',
    shadowOffset: { width: 2, height: 2 },
    shadowOpacity: 0.4,
    shadowRadius: 2,
  },
  modal: { backgroundColor: 'rgba(0,0,0,0.5)', height: '100%', width: '100%', padding: 0, margin: 0 },
  modalView: { justifyContent: 'center', backgroundColor: 'white', padding: 10, margin: 15, borderRadius: 10 },
  fullscreenModalView: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    justifyContent: 'center',
    backgroundColor: 'white',
    paddingVertical: 40,
  },
  hairlineSeparator: { borderBottomColor: '#E8E8E8', borderBottomWidth: 1, marginHorizontal: 20 },
  toastText,
});

/**
 * `calendar` joins only after `StyleSheet.create`, so it is a plain object of colours and can't be
 * passed to a view as its style.
 */
export const sharedStyles = { ...styles, calendar };
