import type { RegisteredViews } from '@/ui/layers/landmarks';

/** A screen's last filled button is what it is for, and those below it are the other ways on. */
export const mainButtons: RegisteredViews<{ isFilled: boolean }> = new Set();
