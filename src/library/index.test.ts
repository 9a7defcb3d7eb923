/*
 * Loads the whole library index and compares its exports by name and by reference: a namespace
 * such as `entities` must offer the same function as the top level.
 */
import * as library from './index';

test('each module of the library is also a top-level export, and internal functions are not exported', () => {
  expect(library.modules.loanOptionality).toBe(library.loanOptionality);
  expect(Object.keys(library)).toEqual(expect.arrayContaining(Object.keys(library.modules)));
  expect(library.entities.accounts.selectAccounts).toBe(library.selectAccounts);
  const inner = ['useLibrary', 'DEFAULT_CONFIG', 'NetworkContext', 'FormOwnerContext'];
  expect(Object.keys(library).filter((name) => inner.includes(name))).toEqual([]);
});
