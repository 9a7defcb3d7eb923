interface TestProperties {
  testID?: string;
}

/** Marks an element for automated tests. Spread the result onto it. */
export function testProperties(identifier?: string): TestProperties {
  return identifier ? { testID: identifier } : {};
}
