import type { ComponentType } from 'react';
import type { Coordinates } from './geocodeAddress.types';

interface Pin extends Coordinates {
  id: string;
  title: string;
  description: string;
  onPress(): void;
}

export interface AreaMapProps {
  /** A new value moves the map. */
  center: Coordinates;
  /** Height and width of the visible area, in degrees of latitude and longitude. */
  span: number;
  pins?: readonly Pin[];
  /** The member's location. No marker if undefined. */
  ownPlace?: Coordinates;
  /** Called with the new centre each time the map stops moving. */
  onRest?(middle: Coordinates): void;
}

/** A map that fills its parent view. Undefined if this build can't display maps. */
export type AreaMapComponent = ComponentType<AreaMapProps> | undefined;
