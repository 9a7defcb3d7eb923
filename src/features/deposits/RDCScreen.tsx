import { useState } from 'react';
import { useSelector } from 'react-redux';
import { selectRDCTermsNotAccepted } from '@/store/slices/localSettings';
import { CaptureScreen } from './capture/CaptureScreen';
import { LandingScreen } from './terms/LandingScreen';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    AnyDeposit: undefined;
  }
}

/** Where a member deposits a check by its photos, once they have lately agreed to the terms of that. */
export function RDCScreen() {
  const mustAccept = useSelector(selectRDCTermsNotAccepted);
  const [isFormOpen, setIsFormOpen] = useState(!mustAccept);
  if (!mustAccept && !isFormOpen) {
    setIsFormOpen(true);
  }
  // Terms that run out meanwhile are no reason to throw a filled form away.
  return isFormOpen ? <CaptureScreen /> : <LandingScreen />;
}
