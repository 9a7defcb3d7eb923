import { useToasts } from '@/hooks/useToasts';
import { parseFormErrorResponse } from '@/library';
import type { DrawerScreenProps } from '@/ui/drawers';

/** What follows when a page of a drawer has added somebody to pay: they are chosen at once, and the drawer closes. */
export function useTellAdded({ emit, close }: Pick<DrawerScreenProps, 'emit' | 'close'>, errorMessage: string) {
  const { throwToast } = useToasts();
  return {
    /** The store keeps every id as a text, also one that came as a number. */
    choose: (id: string | undefined) => {
      if (id) {
        emit('choose', { choice: String(id) });
      }
    },
    onError: async (error: unknown) => {
      const [message = errorMessage] = await parseFormErrorResponse(error);
      throwToast({ kind: 'error', message });
    },
    onFinally: () => close(),
  };
}
