import { useToasts } from '@/hooks/useToasts';
import { parseFormErrorResponse } from '@/library';
import { type DrawerScreenProps, useChooseAdded } from '@/ui/drawers';

/** What follows when a page of a drawer has added somebody to pay: they are chosen at once, and the drawer closes. */
export function useTellAdded({ emit, close }: Pick<DrawerScreenProps, 'emit' | 'close'>, errorMessage: string) {
  const { throwToast } = useToasts();
  return {
    choose: useChooseAdded(emit),
    onError: async (error: unknown) => {
      const [message = errorMessage] = await parseFormErrorResponse(error);
      throwToast({ kind: 'error', message });
    },
    onFinally: () => close(),
  };
}
