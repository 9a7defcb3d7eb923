import type { ComponentType } from 'react';
import type { Place } from './findPlace.types';

export interface AreaMapProps {
  center: Place;
  /** How much of the earth shows in each direction, in degrees. */
  span: number;
}

/** Fills the view around it. Absent where this build can't draw any map. */
export type AreaMapComponent = ComponentType<AreaMapProps> | undefined;
