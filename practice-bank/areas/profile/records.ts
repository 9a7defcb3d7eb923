const ADA = { owner: 'member-ada', ssn: '900123456', birthday: '1990-02-28' };

/** Memberships that somebody holds beside their first. Whoever knows all of one can link it, and its account with it. */
const MEMBERSHIPS = [
  { ...ADA, number: '100482', isLinked: true, accountId: 'ada-household' },
  { ...ADA, number: '98214', isLinked: true, accountId: 'ada-certificate' },
  { ...ADA, number: '200731', isLinked: false, accountId: 'ada-cottage' },
];

export function createMemberships() {
  return structuredClone(MEMBERSHIPS);
}

/** What a password must be like, in the words that members read. */
export const PASSWORD_RULES = [
  { name: 'length', help_text: 'Use at least 12 characters.', accepts: (text: string) => text.length >= 12 },
  { name: 'digit', help_text: 'Use at least one digit.', accepts: (text: string) => /\d/.test(text) },
  {
    name: 'common',
    help_text: 'Don’t use a word that many people use.',
    accepts: (text: string) => !/password|qwerty/i.test(text),
  },
];

/** What is wrong with a password. */
export function findPasswordErrors(password: string): string[] {
  return PASSWORD_RULES.filter(({ accepts }) => !accepts(password)).map(({ help_text }) => help_text);
}
