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

/** Remote deposit capture (RDC): deposits a check by photos. The terms come first, unless accepted recently. */
export function RDCScreen() {
  const mustAccept = useSelector(selectRDCTermsNotAccepted);
  const [isFormOpen, setIsFormOpen] = useState(!mustAccept);
  if (!mustAccept && !isFormOpen) {
    setIsFormOpen(true);
  }
  // If the acceptance of the terms expires, the form stays open, so that the entries aren't lost.
  return isFormOpen ? <CaptureScreen /> : <LandingScreen />;
}
