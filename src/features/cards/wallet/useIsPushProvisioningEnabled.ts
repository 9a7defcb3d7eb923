/*
 * Decides whether a card can be offered to the device's wallet. The network, the user's name and
 * the feature flag are checked first, and only if they allow it is the wallet asked.
 */
import { useEffect, useState } from 'react';
import { logFirebaseEvent } from '@/analytics';
import { useCurrentUserFullName, useFeature } from '@/library';
import { wallet } from '@/platform/wallet';

/** True if the device's wallet accepts cards of this network. False until the wallet has responded. */
export function useIsPushProvisioningEnabled(network?: string): boolean {
  const { isMobileEnabled } = useFeature();
  const hasName = useCurrentUserFullName() !== '';
  const isPossible = network === 'Visa' && hasName && isMobileEnabled(wallet.feature);
  const [isPermitted, setIsPermitted] = useState(false);

  useEffect(() => {
    if (!isPossible) {
      return;
    }
    wallet.hasPermission().then(
      (answer) => {
        logFirebaseEvent('push_provisioning', `Result of native permission check: ${answer}`);
        setIsPermitted(answer);
      },
      (error) => {
        // After a failure the permission stays false, so the button remains hidden.
        const reason = (error instanceof Error && error.message) || 'unknown';
        logFirebaseEvent('push_provisioning', `Error getting native wallet permission: ${reason}`);
      },
    );
  }, [isPossible]);
  // Checks both, because an earlier permission stays in the state when, for instance, the network
  // changes to an unsupported one.
  return isPossible && isPermitted;
}
