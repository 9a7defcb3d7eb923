import type { ComponentType } from 'react';
import type { Place } from './findPlace.types';

interface Pin extends Place {
  id: string;
  title: string;
  description: string;
  onPress(): void;
}

export interface AreaMapProps {
  /** Whoever gives another place moves the map there. */
  center: Place;
  /** How much of the earth shows in each direction, in degrees. */
  span: number;
  pins?: readonly Pin[];
  /** Where the member is, if that is to be seen. */
  ownPlace?: Place;
  /** Tells what lies in the middle whenever the map has come to rest. */
  onRest?(middle: Place): void;
}

/** Fills the view around it. Absent where this build can't draw any map. */
export type AreaMapComponent = ComponentType<AreaMapProps> | undefined;
