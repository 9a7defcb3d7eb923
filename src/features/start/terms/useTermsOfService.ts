/*
 * Holds the state behind the terms screen: the checkbox, the count of tries without a tick, and
 * the page openers. Accepting goes through `useReviewAndAcceptTerms`, which reports errors and
 * updates the user.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { logFirebaseEvent, logScreenNavigation } from '@/analytics';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { selectReviewAndAcceptTermsConfig } from './selectReviewAndAcceptTermsConfig';
import { useReviewAndAcceptTerms } from './useReviewAndAcceptTerms';

export function useTermsOfService() {
  const { navigate } = useNavigate();
  const { loading, send } = useReviewAndAcceptTerms();
  const { institutionLongName, termsUrl, privacyUrl, esignUrl, includeEsignDisclosure } = useSelector(
    selectReviewAndAcceptTermsConfig,
  );
  const [isAcknowledged, setIsAcknowledged] = useState(false);
  const [untickedTries, setUntickedTries] = useState(0);

  useEffect(() => logScreenNavigation('UpdatedDisclosures', ''), []);

  // Returns a press handler for one page; without an address the handler does nothing.
  const openPage = (uri: string | null) => () => {
    if (uri) {
      navigate('Webview', { uriParams: { uri }, title: '' });
    }
  };
  // The error needs a failed try and an empty checkbox: after one try, ticking hides it and
  // unticking shows it again.
  return {
    loading,
    institutionLongName,
    isAcknowledged,
    showCheckError: untickedTries > 0 && !isAcknowledged,
    untickedTries,
    openTermsOfService: openPage(termsUrl),
    openPrivacyPolicy: openPage(privacyUrl),
    openEsignDisclosure: includeEsignDisclosure ? openPage(esignUrl) : null,
    toggleAcknowledgementCheckbox: () => {
      // `isAcknowledged` is still the value before the toggle, so true means the member is
      // unticking.
      logFirebaseEvent(isAcknowledged ? 'tap_uncheck_new_disclosure' : 'tap_check_new_disclosure');
      setIsAcknowledged(!isAcknowledged);
    },
    acceptTerms: () => {
      if (loading) {
        return;
      }
      if (isAcknowledged) {
        send();
        logFirebaseEvent('tap_agree_new_disclosure');
      } else {
        // A growing count, unlike a flag, lets the screen react to repeated tries.
        setUntickedTries(untickedTries + 1);
      }
    },
  };
}
