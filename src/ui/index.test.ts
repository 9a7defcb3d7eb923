/**
 * `Object.keys` lists the getters without running them; each test then loads one export.
 */
const kit: object = require('@/ui');

test.each(Object.keys(kit))('`@/ui` exports %s', (name) => {
  expect(Reflect.get(kit, name)).toBeDefined();
});
