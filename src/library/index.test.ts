import * as library from './index';

test('a flow is one namespace by either name, and the host’s own parts can’t be reached from outside', () => {
  expect(library.modules.loanOptionality).toBe(library.loanOptionality);
  expect(Object.keys(library)).toEqual(expect.arrayContaining(Object.keys(library.modules)));
  expect(library.entities.accounts.selectAccounts).toBe(library.selectAccounts);
  const inner = ['useLibrary', 'DEFAULT_CONFIG', 'NetworkContext', 'FormOwnerContext'];
  expect(Object.keys(library).filter((name) => inner.includes(name))).toEqual([]);
});
