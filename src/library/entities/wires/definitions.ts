/**
 * Pairs the headers of wire states with texts that explain them. The business list begins with the
 * default entries, so an edit to those changes both lists.
 */
interface Definition {
  header: string;
  subheader: string;
}

export const DEFAULT_DEFINITIONS: readonly Definition[] = [
  { header: 'Submitted', subheader: 'End user submitted wire' },
  { header: 'Rejected', subheader: 'Rejected by staff' },
  { header: 'Cancelled', subheader: 'Rejected by an additional holder' },
];

export const BUSINESS_DEFINITIONS: readonly Definition[] = [
  ...DEFAULT_DEFINITIONS,
  { header: 'Pending dual approval', subheader: 'Additional account holder needs to approve the wire' },
  { header: 'Rejected approval', subheader: 'Dual approval rejected by the wire' },
];
