/** Parses the accounts from a transfer description such as "**1234 to **5678". */
export function parseMaskedDescription(description?: string | null): [from?: string, to?: string] {
  const [from, joint, to, ...others] = (description ?? '').split(/\s+/).filter(Boolean);
  return from && joint && to && others.length === 0 ? [from, to] : [];
}
