import { useIsUnmounted } from '@/hooks/navigation/useIsUnmounted';
import type { DrawerScreenProps } from '../protocol';

/**
 * For a page that adds something: chooses what the bank has added. Whoever closed the drawer before the answer came may have
 * chosen something else since, which stays.
 */
export function useSelectAddedItem(emit: DrawerScreenProps['emit']) {
  const hasLeft = useIsUnmounted();
  return (id: string | undefined) => {
    if (id && !hasLeft()) {
      // The store keeps every id as a text, also one that came as a number.
      emit('choose', { choice: String(id) });
    }
  };
}
