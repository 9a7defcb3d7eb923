/*
 * Runs three actions through the reducer; `added` survives the second list because its id is still
 * in `addedIds`, while `removed` has no such entry.
 */
import { reducer, wiresActions } from './slice';

test('a new list of wire recipients removes deleted ones, but keeps those just added on this device', () => {
  const [first, removed, added] = [{ id: 'first' }, { id: 'removed' }, { id: 'added' }];
  const steps = [
    wiresActions.receiveWireRecipients({ results: [first, removed] }),
    wiresActions.createWireRecipient(added),
    wiresActions.receiveWireRecipients({ results: [first] }),
  ];
  expect(steps.reduce(reducer, undefined)?.recipients.byId).toEqual({ first, added });
});
