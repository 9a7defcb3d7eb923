import { useIsUnmounted } from '@/hooks/navigation/useIsUnmounted';
import type { DrawerScreenProps } from '../protocol';

/**
 * Returns a function that selects a newly added item. If the member has closed the drawer before the response arrives,
 * the current selection doesn't change.
 */
export function useSelectAddedItem(emit: DrawerScreenProps['emit']) {
  const hasLeft = useIsUnmounted();
  return (id: string | undefined) => {
    if (id && !hasLeft()) {
      // Ids in the store are strings, but a response can contain a number.
      emit('choose', { choice: String(id) });
    }
  };
}
