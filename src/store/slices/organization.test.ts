/*
 * Checks how the user and role slices work together when a user arrives with a role, is
 * deactivated, and the roles are then received separately.
 */
import { createTestStore } from 'testing/renderApp';
import { actions as roleActions } from './orgRoles';
import { actions } from './orgUsers';

test('a deactivated colleague keeps their name and role', () => {
  const { dispatch, getState } = createTestStore();
  const role = { uuid: 'viewer', name: 'Viewer', limits: { wire: { 1: 500 } } };
  dispatch(actions.receive({ organization_user: { uuid: 'vera', first_name: 'Vera', status: 'Active', role } }));
  dispatch(actions.deactivate('vera'));
  dispatch(actions.deactivate('nobody'));
  // This reply has no `limits`, so the limit of 500 expected below can only come from the user's
  // role received earlier.
  dispatch(roleActions.receive({ roles: [{ uuid: 'viewer', name: 'Viewer' }] }));
  expect(getState().orgUsers.byId).toMatchObject({ vera: { firstName: 'Vera', role: 'viewer', status: 'Inactive' } });
  expect(Object.keys(getState().orgUsers.byId)).toEqual(['vera']);
  expect(getState().orgRoles.byId).toMatchObject({ viewer: { name: 'Viewer', limits: { wire: { 1: 500 } } } });
});
