import type { PropsWithChildren } from 'react';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { ThemeProvider as DesignSystemProvider } from '@/ui/design-system/theme';
import { Colors } from '@/ui/theme/Colors';
import { sharedStyles } from '@/ui/theme/sharedStyles';

const { PRIMARY_COLOR, SECONDARY_COLOR, TERTIARY_COLOR } = buildConfiguration;

// Only tags use these colours. A tag shows a state, so a red primary colour would look like an error.
const CONFIG = { primary: Colors.NEVER_RED, secondary: SECONDARY_COLOR, tertiary: TERTIARY_COLOR };

const STYLE_OVERRIDES = {
  tag: { view: sharedStyles.tagView, label: sharedStyles.tagLabel },
  toast: { text: sharedStyles.toastText },
};

export const areColorsConfigured = Boolean(PRIMARY_COLOR && SECONDARY_COLOR && TERTIARY_COLOR);

export function ThemeProvider({ children }: PropsWithChildren) {
  return (
    <DesignSystemProvider config={CONFIG} styleOverrides={STYLE_OVERRIDES}>
      {children}
    </DesignSystemProvider>
  );
}
