/** A member signs in anew after this long, however busy they are. */
export const TOKEN_TIMEOUT_SECONDS = 36000;

export const Status = {
  Unauthenticated: 'unauthenticated',
  Authenticated: 'authenticated',
  Expired: 'expired',
} as const;

export type Status = (typeof Status)[keyof typeof Status];

/** What the access token is worth by now. Whether its member is idle is another question. */
export function getStatus(accessToken: string, authenticatedAt: number | null): Status {
  if (!accessToken || !authenticatedAt) {
    return Status.Unauthenticated;
  }
  const isOver = Date.now() - authenticatedAt > TOKEN_TIMEOUT_SECONDS * 1000;
  return isOver ? Status.Expired : Status.Authenticated;
}
