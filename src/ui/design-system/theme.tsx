/*
 * Passes theme colours and style overrides down the tree through a React context. `ThemeProvider`
 * fills the gaps in its config, so `useTheme` gives components a complete theme. Without a
 * provider above them, they get the institution's colours and no overrides.
 */
import { createContext, type PropsWithChildren, useContext } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Colors } from '@/ui/theme/Colors';

interface ThemeConfig {
  primary?: string;
  secondary?: string;
  tertiary?: string;
}

/**
 * Applied after the components' own styles, so an entry here wins over them.
 */
interface StyleOverrides {
  tag?: { view?: StyleProp<ViewStyle>; label?: StyleProp<TextStyle> };
  toast?: { view?: StyleProp<ViewStyle>; text?: StyleProp<TextStyle> };
}

export interface Theme {
  primary: string;
  secondary: string;
  tertiary: string;
}

const INSTITUTION_THEME: Theme = { primary: Colors.PRIMARY, secondary: Colors.SECONDARY, tertiary: Colors.TERTIARY };
const NO_OVERRIDES: StyleOverrides = {};

const ThemeContext = createContext({ theme: INSTITUTION_THEME, styleOverrides: NO_OVERRIDES });

interface ThemeProviderProps extends PropsWithChildren {
  config: ThemeConfig;
  styleOverrides?: StyleOverrides;
}

/** Colours that are missing in `config` default to the institution's colours. */
export function ThemeProvider({ config, styleOverrides = NO_OVERRIDES, children }: ThemeProviderProps) {
  // `||` also replaces an empty string. In nested providers, gaps are filled from the
  // institution's colours, not from the outer provider.
  const theme = {
    primary: config.primary || INSTITUTION_THEME.primary,
    secondary: config.secondary || INSTITUTION_THEME.secondary,
    tertiary: config.tertiary || INSTITUTION_THEME.tertiary,
  };
  return <ThemeContext value={{ theme, styleOverrides }}>{children}</ThemeContext>;
}

export function useTheme(): { theme: Theme; styleOverrides: StyleOverrides } {
  return useContext(ThemeContext);
}
