/** Returns the age in whole years, calculated in UTC. */
export function getAge(dateOfBirth: string | Date | null | undefined): number | undefined {
  if (!dateOfBirth) {
    return undefined;
  }
  const [birth, today] = [new Date(dateOfBirth), new Date()];
  const monthsPast = today.getUTCMonth() - birth.getUTCMonth();
  const isBirthdayAhead = monthsPast < 0 || (monthsPast === 0 && today.getUTCDate() < birth.getUTCDate());
  return today.getUTCFullYear() - birth.getUTCFullYear() - (isBirthdayAhead ? 1 : 0);
}

/** Compares only the calendar years, not the exact age. */
export function isApplicantOverIraCatchupEligibilityAge(dateOfBirth: string | Date | null | undefined): boolean {
  return dateOfBirth ? new Date().getUTCFullYear() - new Date(dateOfBirth).getUTCFullYear() > 50 : false;
}
