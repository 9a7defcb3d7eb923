const kit: object = require('@/ui');

test.each(Object.keys(kit))('the kit has %s', (name) => {
  expect(Reflect.get(kit, name)).toBeDefined();
});
