import { type ComponentType, createContext } from 'react';
import type { DrawerScreenDescriptor } from '../protocol';

type Page = DrawerScreenDescriptor['component'];

/** The pages on which a member links an account of another institution, and the row that leads to them. */
export interface AddAccountPages {
  /** Asks for elevated authentication itself, where the institution wants it. */
  AddAccountButton: ComponentType<{ separator: boolean }>;
  AddAccountOptions: Page;
  AddAccountInstant: Page;
  AddAccountManual: Page;
}

/**
 * Linking accounts is a feature and stands above this floor, so the application hands its pages down. They are loaded
 * when a member who may link accounts opens a list of them. Without them, nothing can be added there.
 */
export const AddAccountContext = createContext<(() => AddAccountPages) | undefined>(undefined);
