import { crashReporting } from '@/platform/crashReporting';
import { installFonts } from '@/platform/fonts';
import { installLogFilter } from './logFilter';
import { startCrashReporting } from './startCrashReporting';

// Loading this module prepares what the logo needs, and what must hold from the first moment on. `start.ts` does the rest.
installLogFilter();
crashReporting.startAtFault(startCrashReporting);
installFonts();
