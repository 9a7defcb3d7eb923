import type { ComponentType } from 'react';
import type { Coordinates } from './geocodeAddress.types';

interface Pin extends Coordinates {
  id: string;
  title: string;
  description: string;
  onPress(): void;
}

export interface AreaMapProps {
  /** Whoever gives another place moves the map there. */
  center: Coordinates;
  /** How much of the earth shows in each direction, in degrees. */
  span: number;
  pins?: readonly Pin[];
  /** Where the member is, if that is to be seen. */
  ownPlace?: Coordinates;
  /** Tells what lies in the middle whenever the map has come to rest. */
  onRest?(middle: Coordinates): void;
}

/** Fills the view around it. Absent where this build can't draw any map. */
export type AreaMapComponent = ComponentType<AreaMapProps> | undefined;
