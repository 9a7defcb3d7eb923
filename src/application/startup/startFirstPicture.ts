import { crashReporting } from '@/platform/crashReporting';
import { installFonts } from '@/platform/fonts';
import { installLogFilter } from './logFilter';
import { startCrashReporting } from './startCrashReporting';

// Importing this module runs the setup that is needed before the logo is rendered. `start.ts` runs the rest.
installLogFilter();
crashReporting.startAtFault(startCrashReporting);
installFonts();
