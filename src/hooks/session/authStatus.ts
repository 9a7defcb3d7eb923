/** Maximum lifetime of an access token. Activity doesn't extend it. */
export const TOKEN_TIMEOUT_SECONDS = 36000;

export const Status = {
  Unauthenticated: 'unauthenticated',
  Authenticated: 'authenticated',
  Expired: 'expired',
} as const;

export type Status = (typeof Status)[keyof typeof Status];

/** Returns the status of the access token, regardless of the inactivity timeout. */
export function getStatus(accessToken: string, authenticatedAt: number | null): Status {
  if (!accessToken || !authenticatedAt) {
    return Status.Unauthenticated;
  }
  const isOver = Date.now() - authenticatedAt > TOKEN_TIMEOUT_SECONDS * 1000;
  return isOver ? Status.Expired : Status.Authenticated;
}
