import type { RegisteredViews } from '@/ui/layers/landmarks';

/** Buttons on all screens. Toasts don't cover a screen's last filled button, which is its main action. */
export const mainButtons: RegisteredViews<{ isFilled: boolean }> = new Set();
