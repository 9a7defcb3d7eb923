/*
 * Leaves the map undefined on the web, so callers must check it.
 */
import type { AreaMapComponent } from './AreaMap.types';

export const AreaMap: AreaMapComponent = undefined;
