import { useCallback, useRef } from 'react';
import { logFirebaseEvent } from '@/analytics';
import { useL10n } from '@/l10n';
import { useErrorToast } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { VeltoMiSnap } from '@/platform/checkCapture';
import type { CheckCaptureKit, CheckSide } from '@/platform/checkCapture.types';
import { lockPortrait, unlockOrientations } from '@/platform/portraitLock';
import { DUMMY_CHECK_IMAGE } from '@/platform/sampleChecks';

export interface CaptureRequest {
  side: CheckSide;
  /** Receives the photo as a Base64 string. Not called if there is no photo. */
  onCapture(image: string): void;
}

/** Contains the image or an error, and neither if the member cancelled. */
interface Outcome {
  image?: string;
  error?: string;
}

function capturePhoto(kit: CheckCaptureKit, side: CheckSide, notOpened: string): Promise<Outcome> {
  return new Promise((resolve) => {
    const end = (outcome: Outcome) => {
      for (const subscription of subscriptions) {
        subscription.remove();
      }
      resolve(outcome);
    };
    const subscriptions = [
      kit.addListener('onSuccess', ({ result }) => end({ image: result })),
      kit.addListener('onError', ({ error }) => end({ error })),
      kit.addListener('onCancel', () => end({})),
    ];
    // If the camera is unavailable, `present` fails and no event follows.
    Promise.resolve()
      .then(() => kit.present(side, {}))
      .catch(() => end({ error: notOpened }));
  });
}

/** Shared by all instances of the hook, because the camera sends each photo to every listener. */
let isCameraBusy = false;

/**
 * Returns a function that photographs one side of a check. The screen may rotate while the camera is open, and is
 * locked to portrait again before `onCapture`.
 */
export function useMiSnap(): (request: CaptureRequest) => void {
  const failure = useErrorToast();
  const { t } = useL10n();
  const latestRequest = useRef<CaptureRequest>(undefined);

  return useCallback(
    async (request: CaptureRequest) => {
      latestRequest.current = request;
      if (isCameraBusy) {
        return;
      }
      isCameraBusy = true;
      const { side } = request;
      await unlockOrientations();
      const { image, error } = VeltoMiSnap
        ? await capturePhoto(VeltoMiSnap, side, t('rdc-toast-error-camera', NOT_OPENED))
        : { error: t('rdc-toast-error-no-camera', NOT_AVAILABLE) };
      if (error !== undefined) {
        logFirebaseEvent('err_rdc_misnap_other');
        failure.tell(error);
      } else if (image !== undefined) {
        failure.takeBack();
        logFirebaseEvent('success_rdc_misnap');
      }
      await lockPortrait();
      isCameraBusy = false;
      if (image !== undefined) {
        latestRequest.current.onCapture(buildConfiguration.SKIP_MISNAP ? DUMMY_CHECK_IMAGE[side] : image);
      }
    },
    [failure, t],
  );
}

const NOT_AVAILABLE = 'Checks can’t be photographed with this version of the application.';
const NOT_OPENED = 'The camera could not be opened. Please try again.';
