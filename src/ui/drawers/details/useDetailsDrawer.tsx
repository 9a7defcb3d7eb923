/*
 * Connects `Details` to a drawer with a single page: the hook passes the rows as `initialParams`,
 * and the page component reads them back from its route. The caller opens the drawer with the
 * returned controller.
 */
import type { DrawerController, DrawerScreenDescriptor, DrawerScreenProps } from '../protocol';
import { useDrawer } from '../useDrawer';
import { type DetailProps, Details } from './Details';

interface DetailsParams {
  details: readonly DetailProps[];
}

export function DetailsDrawer({ route }: DrawerScreenProps<DetailsParams>) {
  return <Details details={route.params.details} />;
}

export function useDetailsDrawer({ title, details }: DetailsParams & { title: string }): DrawerController {
  const screen: DrawerScreenDescriptor<DetailsParams> = {
    routeName: 'Details',
    component: DetailsDrawer,
    initialParams: { details },
    title,
  };
  return useDrawer([screen]);
}
