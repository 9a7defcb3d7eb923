import { buildConfiguration } from '@/platform/buildConfiguration';
import { installLocaleData } from '@/platform/localeData';
import { lockPortrait } from '@/platform/portraitLock';
import { PrivacySnapshot } from '@/platform/privacySnapshot';
import { setBaseText } from '@/ui/text/baseText';
import { baseText } from '@/ui/theme/sharedStyles';
import { assertNoSampleChecksInRelease } from './assertNoSampleChecksInRelease';
import { startCrashReporting } from './startCrashReporting';

// Loading this module prepares the process, once and before any screen is drawn. Each step relies on those above it.
installLocaleData();
startCrashReporting();
assertNoSampleChecksInRelease();
setBaseText(baseText);
lockPortrait();
if (!buildConfiguration.DISABLE_PRIVACY_SNAPSHOT) {
  PrivacySnapshot?.setup();
}
