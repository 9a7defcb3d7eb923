/*
 * Connects the paperless screen to the user record in the store and to the two requests that
 * change the setting. Both actions go through `run`, which reports progress through `loading` and
 * sets `changed` after a success. The enrollment status itself is read from the store, so it
 * follows what the requests write there and not what was tapped.
 */
import { useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { useFeature, useInstitution } from '@/library';
import { selectUser } from '@/store/slices/session';
import { useEnroll, useUnenroll } from './requests';

/** Returns the state and actions of the paperless screen. Some institutions require a look at the sample PDF first. */
export function usePaperlessStatements() {
  const { t } = useL10n();
  const user = useSelector(selectUser);
  const institution = useInstitution();
  const { featureEnabled } = useFeature();
  const { navigate } = useNavigate();
  const { throwToast } = useToasts();
  const { send: sendEnroll } = useEnroll();
  const { send: sendUnenroll } = useUnenroll();
  const [loading, setLoading] = useState(false);
  const [changed, setChanged] = useState(false);
  // A ref, because two taps can happen before the next render.
  const isRunning = useRef(false);
  const hasOpenedSample = useRef(false);

  // Doesn't check `isRunning` itself, so a caller must do that first. The ref is released in
  // `onFinally` and not in `onSuccess`, because otherwise a failed request would block further
  // attempts.
  const run = (send: typeof sendEnroll, eventName: string) => {
    isRunning.current = true;
    setLoading(true);
    send({
      onSuccess: () => setChanged(true),
      onFinally() {
        isRunning.current = false;
        setLoading(false);
      },
    });
    logFirebaseEvent(eventName);
  };
  const enroll = () => {
    if (isRunning.current) {
      return;
    }
    if (institution?.require_viewing_sample_pdf_for_paperless_enrollment && !hasOpenedSample.current) {
      throwToast({
        kind: 'error',
        message: t('estatements-toast-error-sample', 'You must review the sample PDF to enroll.'),
      });
      return;
    }
    run(sendEnroll, 'tap_enroll');
  };
  const unenroll = () => {
    if (!isRunning.current) {
      run(sendUnenroll, 'tap_unenroll');
    }
  };
  // The sample counts as viewed from this tap on. The ref lives as long as the screen is mounted,
  // so a new visit starts without it.
  const openSamplePdf = () => {
    hasOpenedSample.current = true;
    navigate('PDF', {
      source: { uri: `${institution?.banking_url}/sample_statement` },
      screenTitle: t('estatements-title-sample', 'Sample PDF'),
      showPageNavigationBar: true,
    });
    logFirebaseEvent('tap_sample_pdf');
  };
  const openLegal = () => {
    navigate('Legal');
    logFirebaseEvent('tap_esign_disclosure');
  };
  // `paper_statements` has the opposite sense: false gives `isEnrolled: true`, and so does a
  // missing user.
  return {
    isEnrolled: !user?.paper_statements,
    enrolledAt: user?.enabled_estatements_at,
    canUnenroll: featureEnabled('paperless_statement_unenrollment'),
    changed,
    loading,
    enroll,
    unenroll,
    openSamplePdf,
    openLegal,
  };
}
