import { type ComponentType, createContext } from 'react';
import type { DrawerScreenDescriptor } from '../protocol';

type Page = DrawerScreenDescriptor['component'];

/** Pages for linking an external account, and the button that opens them. */
export interface AddAccountPages {
  /** Starts re-authentication before it opens a page, if the institution requires it. */
  AddAccountButton: ComponentType<{ separator: boolean }>;
  AddAccountOptions: Page;
  AddAccountInstant: Page;
  AddAccountManual: Page;
}

/**
 * Loads the pages for linking an external account. The app provides this function, because `src/ui` must not import
 * features. If undefined, members can't link accounts in a drawer.
 */
export const AddAccountContext = createContext<(() => AddAccountPages) | undefined>(undefined);
