import { appendFileSync } from 'node:fs';
import { join } from 'node:path';
import { type ConfigPlugin, withDangerousMod } from 'expo/config-plugins';

const RULES = `
# Session recordings mask these views by class name: see src/platform/crashReporting.ts.
-keepnames class org.wonday.pdf.PdfView
-keepnames class com.rnmaps.maps.MapView
# The native code of the PDF renderer looks up these classes by name.
-keep class io.legere.pdfiumandroid.** { *; }
# Required by the package for biometric prompts.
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
