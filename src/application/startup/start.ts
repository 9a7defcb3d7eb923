import { buildConfiguration } from '@/platform/buildConfiguration';
import { installLocaleData } from '@/platform/localeData';
import { lockPortrait } from '@/platform/portraitLock';
import { PrivacySnapshot } from '@/platform/privacySnapshot';
import { setBaseText } from '@/ui/text/baseText';
import { baseText } from '@/ui/theme/sharedStyles';
import { assertNoSampleChecksInRelease } from './assertNoSampleChecksInRelease';
import { startCrashReporting } from './startCrashReporting';

// Importing this module runs the setup once, before the first screen is rendered. Each step depends on the previous
// ones.
installLocaleData();
startCrashReporting();
assertNoSampleChecksInRelease();
setBaseText(baseText);
lockPortrait();
if (!buildConfiguration.DISABLE_PRIVACY_SNAPSHOT) {
  PrivacySnapshot?.setup();
}
