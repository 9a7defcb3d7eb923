import type { Landmarks } from '@/ui/layers/landmarks';

/** A screen's last filled button is what it is for. */
export const mainButtons: Landmarks<{ isFilled: boolean }> = new Set();
