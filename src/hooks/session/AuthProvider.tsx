import { createContext, type PropsWithChildren, useContext } from 'react';
import { Status } from './authStatus';
import { Status as ActivityStatus, useSession } from './inactivity';
import { useAuth } from './useAuth';

const SignedInContext = createContext(false);

/** Tells every screen whether a member is signed in: their token is good and they haven't been idle for too long. */
export function AuthProvider({ children }: PropsWithChildren) {
  const auth = useAuth();
  const session = useSession();
  const isSignedIn = auth.status === Status.Authenticated && session.status === ActivityStatus.Active;
  return <SignedInContext value={isSignedIn}>{children}</SignedInContext>;
}

export function useIsSignedIn(): boolean {
  return useContext(SignedInContext);
}
