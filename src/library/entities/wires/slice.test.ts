import { reducer, wiresActions } from './slice';

test('a list keeps who was just added, because it may be a first page, and nobody whom somebody else has removed', () => {
  const [first, removed, added] = [{ id: 'first' }, { id: 'removed' }, { id: 'added' }];
  const steps = [
    wiresActions.receiveWireRecipients({ results: [first, removed] }),
    wiresActions.createWireRecipient(added),
    wiresActions.receiveWireRecipients({ results: [first] }),
  ];
  expect(steps.reduce(reducer, undefined)?.recipients.byId).toEqual({ first, added });
});
