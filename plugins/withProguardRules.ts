import { appendFileSync } from 'node:fs';
import { join } from 'node:path';
import { type ConfigPlugin, withDangerousMod } from 'expo/config-plugins';

const RULES = `
# Recordings of the screen know by its name what they must hide: see src/platform/crashReporting.ts.
-keepnames class org.wonday.pdf.PdfView
-keepnames class com.rnmaps.maps.MapView
# The native half of what draws documents looks for its classes by name.
-keep class io.legere.pdfiumandroid.** { *; }
# The package for faces and fingers asks for these.
-keep class androidx.biometric.** { *; }
-keep class com.sbaiahmed1.reactnativebiometrics.** { *; }
`;

/** Keeps the names of Android classes that are looked up by name. Release builds shorten all other names. */
export const withProguardRules: ConfigPlugin = (config) =>
  withDangerousMod(config, [
    'android',
    (android) => {
      appendFileSync(join(android.modRequest.platformProjectRoot, 'app/proguard-rules.pro'), RULES);
      return android;
    },
  ]);
