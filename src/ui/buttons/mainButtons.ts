import type { Landmarks } from '@/ui/layers/landmarks';

/** The filled buttons. A screen's last one is what it is for. */
export const mainButtons: Landmarks<undefined> = new Set();
