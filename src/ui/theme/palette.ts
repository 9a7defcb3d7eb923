import Color from 'color';
import {
  INSTITUTION_PRIMARY_COLOR,
  INSTITUTION_SECONDARY_COLOR,
  INSTITUTION_TERTIARY_COLOR,
} from './institutionColors';

// The institution's colours, and what is made of its first.

export const PRIMARY = INSTITUTION_PRIMARY_COLOR;
export const SECONDARY = INSTITUTION_SECONDARY_COLOR;
export const TERTIARY = INSTITUTION_TERTIARY_COLOR;

const primary = Color(PRIMARY);
const palePrimary = primary.mix(Color('#FFFFFF'));

export const PRIMARY_5 = primary.alpha(0.05).string();
export const PRIMARY_10 = primary.alpha(0.1).string();
export const PRIMARY_20 = primary.alpha(0.2).string();
export const PRIMARY_30 = primary.alpha(0.3).string();
export const PRIMARY_80 = primary.alpha(0.8).string();
export const PRIMARY_DARK_20 = primary.darken(0.3).string();
export const PRIMARY_MIX_WHITE_80 = palePrimary.lighten(0.4).string();
export const PRIMARY_MIX_WHITE_10 = palePrimary.lighten(0.55).string();
export const PRIMARY_MIX_WHITE_05 = palePrimary.lighten(0.6).string();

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
