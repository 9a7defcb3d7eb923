import { useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { useIsSignedIn } from '@/hooks/session/AuthProvider';
import { useInstitutionHelpers } from '@/library';
import { authenticatingInstitutionApp } from '@/store/older/selectors';
import type { RootState } from '@/store/reducers';
import { AppAuthorizeComponent } from './AppAuthorizeComponent';

/** Opens the embedded app that was set with `updateAuthenticatingInstitutionApp`, from any screen. */
export function AppAuthorizeWrapper() {
  const isSignedIn = useIsSignedIn();
  const { getState } = useStore<RootState>();
  const { updateAuthenticatingInstitutionApp } = useInstitutionHelpers();
  const app = useSelector(authenticatingInstitutionApp);

  useEffect(() => {
    if (!isSignedIn) {
      updateAuthenticatingInstitutionApp(null);
    }
  }, [isSignedIn, updateAuthenticatingInstitutionApp]);

  if (!app || !isSignedIn) {
    return null;
  }
  const dismiss = () => {
    // The member may have closed this app and opened another one in the meantime.
    if (authenticatingInstitutionApp(getState()) === app) {
      updateAuthenticatingInstitutionApp(null);
    }
  };
  return <AppAuthorizeComponent key={app.client_id} app={app} onDismiss={dismiss} />;
}
