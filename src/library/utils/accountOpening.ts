// Values that the server accepts in an application for a new account.

export const SpecialtyOwnershipStructureType = {
  TRUST: 'trust',
  REPRESENTATIVE_PAYEE_ACCOUNT: 'representative payee account',
  CONSERVATORSHIP: 'conservatorship',
} as const;

/**
 * The value for a representative payee has underscores here, while the structure type above is
 * written with spaces, so one can't be derived from the other.
 */
export const SpecialtyOwnershipStakeholderRole = {
  GRANTOR: 'grantor',
  TRUSTEE: 'trustee',
  REPRESENTATIVE_PAYEE_ROLE: 'representative_payee_role',
  OWNER: 'owner',
  CONSERVATOR: 'conservator',
  CONSERVATEE: 'conservatee',
} as const;

/**
 * These are capitalized English names, not language codes such as "es", so they can't serve as a
 * locale.
 */
export const LanguagePreferenceType = {
  ENGLISH: 'English',
  SPANISH: 'Spanish',
  AMERICAN_SIGN_LANGUAGE: 'American Sign Language',
  ARABIC: 'Arabic',
  CHINESE: 'Chinese',
  FRENCH: 'French',
  GERMAN: 'German',
  ITALIAN: 'Italian',
  JAPANESE: 'Japanese',
  KOREAN: 'Korean',
  RUSSIAN: 'Russian',
  OTHER: 'Other',
  UNKNOWN: 'Unknown',
} as const;

export const TrustType = { REVOCABLE: 'revocable', IRREVOCABLE: 'irrevocable' } as const;

export const TaxIdType = { SSN: 'ssn', EIN: 'ein' } as const;

/**
 * Unlike the lower-case values of the trust and tax ID types, the insurers are in capitals, and
 * comparing them is case-sensitive.
 */
export const DepositInsurer = { NCUA: 'NCUA', FDIC: 'FDIC', NONE: '' } as const;
