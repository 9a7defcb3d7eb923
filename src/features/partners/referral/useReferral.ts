import { useEffect, useState } from 'react';
import { useToasts } from '@/hooks/useToasts';
import { type Action, createRecordReader, TemplateSetting, useInstitution, useStoredRequest } from '@/library';
import { copyToClipboard } from '@/platform/clipboard';
import { shareText } from '@/platform/shareSheet';

const API = { fetchReferralCode: (): Action => ({ url: 'referral_code/', options: { method: 'GET' } }) };

const readReferralCode = createRecordReader<{ referral_code: string }>({ referral_code: 'id' });

const TRY_AGAIN = { toast: { error: 'We could not get your referral code. Please try again.' } };

/** The member's own code, and what can be done with it. A press that finds none asks the bank once more. */
export function useReferral() {
  const { throwToast } = useToasts();
  const { referral_share_message, referral_new_customer_url } = useInstitution() ?? {};
  const [referralCode, setReferralCode] = useState('');
  const { send, loading } = useStoredRequest({
    action: API.fetchReferralCode,
    onData: (reply) => setReferralCode(readReferralCode(reply).referral_code),
  });
  useEffect(() => send(), [send]);

  const copy = async () => {
    if (!referralCode) {
      send({ messaging: TRY_AGAIN });
    } else if (await copyToClipboard(referralCode)) {
      throwToast({ kind: 'info', message: 'Referral code copied.' });
    }
  };
  const share = () => {
    if (!referralCode) {
      send({ messaging: TRY_AGAIN });
      return;
    }
    const texts = [referral_share_message, referral_new_customer_url].map((template) =>
      new TemplateSetting(template).evaluate({ referral_code: referralCode }),
    );
    shareText(texts.filter(Boolean).join(' ') || referralCode).catch(() =>
      throwToast({ kind: 'error', message: 'Could not share referral code' }),
    );
  };
  return { referralCode, isFetching: loading, copy, share };
}
