/*
 * Adapts `SelectionList` to a drawer page by taking the selection from the route's parameters and
 * passing on `emit` and `close`.
 */
import type { DrawerScreenProps } from '../protocol';
import { type Selection, SelectionList } from './SelectionList';

export function SelectionDrawer({ route, emit, close }: DrawerScreenProps<Selection>) {
  const { options, choice, allowDeselect } = route.params;
  return <SelectionList options={options} choice={choice} allowDeselect={allowDeselect} emit={emit} close={close} />;
}
