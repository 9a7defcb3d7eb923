import { createContext, type PropsWithChildren, useContext } from 'react';
import { Status } from './authStatus';
import { Status as ActivityStatus, useSession } from './inactivity';
import { useAuth } from './useAuth';

const SignedInContext = createContext(false);

/** Provides the sign-in status: true if the access token is valid and the session hasn't timed out. */
export function AuthProvider({ children }: PropsWithChildren) {
  const auth = useAuth();
  const session = useSession();
  const isSignedIn = auth.status === Status.Authenticated && session.status === ActivityStatus.Active;
  return <SignedInContext value={isSignedIn}>{children}</SignedInContext>;
}

export function useIsSignedIn(): boolean {
  return useContext(SignedInContext);
}
