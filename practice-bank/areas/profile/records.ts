const ADA = { owner: 'member-ada', ssn: '900123456', birthday: '1990-02-28' };

/** Ada's additional memberships. After entering all details of a membership, she can access its account. */
const MEMBERSHIPS = [
  { ...ADA, number: '100482', isLinked: true, accountId: 'ada-household' },
  { ...ADA, number: '98214', isLinked: true, accountId: 'ada-certificate' },
  { ...ADA, number: '200731', isLinked: false, accountId: 'ada-cottage' },
];

export function createMemberships() {
  return structuredClone(MEMBERSHIPS);
}

/** Password requirements. `help_text` is shown to members. */
export const PASSWORD_RULES = [
  { name: 'length', help_text: 'Use at least 12 characters.', accepts: (text: string) => text.length >= 12 },
  { name: 'digit', help_text: 'Use at least one digit.', accepts: (text: string) => /\d/.test(text) },
  {
    name: 'common',
    help_text: 'Don’t use a word that many people use.',
    accepts: (text: string) => !/password|qwerty/i.test(text),
  },
];

export function findPasswordErrors(password: string): string[] {
  return PASSWORD_RULES.filter(({ accepts }) => !accepts(password)).map(({ help_text }) => help_text);
}
