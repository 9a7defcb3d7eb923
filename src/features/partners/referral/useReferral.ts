import { useEffect, useState } from 'react';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import {
  type Action,
  createRecordReader,
  TemplateSetting,
  useErrorToast,
  useInstitution,
  useStoredRequest,
} from '@/library';
import { copyToClipboard } from '@/platform/clipboard';
import { shareText } from '@/platform/shareSheet';

const API = { fetchReferralCode: (): Action => ({ url: 'referral_code/', options: { method: 'GET' } }) };

const readReferralCode = createRecordReader<{ referral_code: string }>({ referral_code: 'id' });

/** Returns the member's referral code, with functions that copy and share it, or fetch it again if it is missing. */
export function useReferral() {
  const { t } = useL10n();
  const { throwToast } = useToasts();
  const shareFailure = useErrorToast();
  const { referral_share_message, referral_new_customer_url } = useInstitution() ?? {};
  const [referralCode, setReferralCode] = useState('');
  const { send, loading, status } = useStoredRequest({
    action: API.fetchReferralCode,
    onData: (reply) => setReferralCode(readReferralCode(reply).referral_code),
  });
  useEffect(() => send(), [send]);
  const sendAgain = () => {
    const error = t('refer-a-member-toast-error-code', 'We could not get your referral code. Please try again.');
    send({ messaging: { toast: { error } } });
  };

  const copy = async () => {
    if (!referralCode) {
      sendAgain();
    } else if (await copyToClipboard(referralCode)) {
      throwToast({ kind: 'info', message: t('refer-a-member-toast-copied', 'Referral code copied.') });
    }
  };
  const share = () => {
    if (!referralCode) {
      sendAgain();
      return;
    }
    const texts = [referral_share_message, referral_new_customer_url].map((template) =>
      new TemplateSetting(template).evaluate({ referral_code: referralCode }),
    );
    shareText(texts.filter(Boolean).join(' ') || referralCode).then(shareFailure.takeBack, () =>
      shareFailure.tell(t('refer-a-member-toast-error-share', 'Could not share referral code')),
    );
  };
  return { referralCode, isFetching: loading, hasFailed: status === 'error', reload: send, copy, share };
}
