import Color from 'color';
import { ensureTextContrast, getContrastingColors, LEAST_CONTRAST } from './contrast';
import {
  INSTITUTION_PRIMARY_COLOR,
  INSTITUTION_SECONDARY_COLOR,
  INSTITUTION_TERTIARY_COLOR,
} from './institutionColors';

const white = Color('#FFFFFF');
const brand = Color(INSTITUTION_PRIMARY_COLOR);
/** `PRIMARY_10` on white, which is the background of many texts. */
const tint = white.mix(brand, 0.1);

// The institution's colours for text, icons and lines, and for backgrounds with white text, such as cards. Unlike the
// tints below, they are darkened if the contrast is too low.
export const PRIMARY = ensureTextContrast(INSTITUTION_PRIMARY_COLOR, tint);
export const SECONDARY = ensureTextContrast(INSTITUTION_SECONDARY_COLOR, tint);
export const TERTIARY = ensureTextContrast(INSTITUTION_TERTIARY_COLOR, tint);

// Backgrounds in the institution's colours. Text and icons on them must have the matching `ON_` colour.
export const { ground: PRIMARY_GROUND, label: ON_PRIMARY } = getContrastingColors(INSTITUTION_PRIMARY_COLOR);
export const { ground: SECONDARY_GROUND, label: ON_SECONDARY } = getContrastingColors(INSTITUTION_SECONDARY_COLOR);
/** Style of the status bar on `PRIMARY_GROUND`. */
export const CLOCK_ON_PRIMARY = Color(ON_PRIMARY).isLight() ? 'light' : 'dark';

const primary = Color(PRIMARY);
const paleBrand = brand.mix(white);
const canFade = white.mix(primary, 0.8).contrast(tint) >= LEAST_CONTRAST;

export const PRIMARY_5 = brand.alpha(0.05).string();
export const PRIMARY_10 = brand.alpha(0.1).string();
export const PRIMARY_20 = brand.alpha(0.2).string();
export const PRIMARY_30 = brand.alpha(0.3).string();
/** For secondary text. It is opaque if transparency would make the contrast too low. */
export const PRIMARY_80 = canFade ? primary.alpha(0.8).string() : PRIMARY;
/** Background of white icons on `PRIMARY_GROUND`. */
export const PRIMARY_DARK_20 = ensureTextContrast(Color(PRIMARY_GROUND).darken(0.3).string(), white);
export const PRIMARY_MIX_WHITE_80 = paleBrand.lighten(0.4).string();
export const PRIMARY_MIX_WHITE_10 = paleBrand.lighten(0.55).string();
export const PRIMARY_MIX_WHITE_05 = paleBrand.lighten(0.6).string();

export const GREEN = '#37B374';
export const LIGHT_GREEN = '#E3FAE7';
export const YELLOW = '#EAC348';
export const LIGHT_YELLOW = '#FEF8E3';
export const RED = '#D93B3B';
export const RUST_RED = '#B54708';
export const LIGHT_RED = '#FDF1F1';
export const LIGHT_BLUE = '#E8EEF1';
export const DARK_BLUE = '#195274';

export const WHITE = '#FFFFFF';
export const VOID = '#000000';
export const BLACK = '#333333';
export const DARK_GREY = '#4C4C4C';
export const MEDIUM_GREY = '#6C6C6C';
export const SMOKE_GREY = '#F3F3F3';
/** For texts and borders; `LIGHT_GRAY` is a background. */
export const LIGHT_GREY = '#D9D9D9';
export const BORDER_GREY = '#E8E8E8';
export const GRID_GREY = '#F2F2F2';
export const NEUTRAL_GREY = '#F9F9F9';
/** For backgrounds; `LIGHT_GREY` is for texts and borders. */
export const LIGHT_GRAY = '#F6F6F6';
export const SCRIM = '#505050';
export const SCRIM_30 = Color(SCRIM).alpha(0.3).string();

const isRed = brand.saturationl() > 30 && (brand.hue() + 20) % 360 < 40;
/**
 * The institution's colour, or grey if that colour is red, because red looks like an error. For amounts, focused fields
 * and states, even on a `PRIMARY_20` background.
 */
export const NEVER_RED = isRed ? DARK_GREY : ensureTextContrast(PRIMARY, white.mix(brand, 0.2));

export const SUBDUED = { PRIMARY_5, PRIMARY_10, PRIMARY_20, PRIMARY_30, PRIMARY_80 };
export const DARKENED = { PRIMARY_DARK_20 };
export const MIXED = { PRIMARY_MIX_WHITE_80, PRIMARY_MIX_WHITE_05 };
export const FI = { PRIMARY, SECONDARY, TERTIARY, ...SUBDUED };
export const MESSAGING = {
  GREEN,
  LIGHT_GREEN,
  YELLOW,
  LIGHT_YELLOW,
  RED,
  RUST_RED,
  LIGHT_RED,
  LIGHT_BLUE,
  DARK_BLUE,
};
export const TEXT = { BLACK, DARK_GREY, MEDIUM_GREY, LIGHT_GREY };
export const BACKGROUND = { WHITE, SCRIM, LIGHT_GRAY, SCRIM_30 };

export default { ...FI, FI, SUBDUED, ...MESSAGING, MESSAGING, ...TEXT, TEXT, ...BACKGROUND, BACKGROUND };
