import isEqual from 'fast-deep-equal';
import { useRef, useState } from 'react';
import { useUpdateOrgAddress } from '@/hooks/organization/organizationRequests';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import {
  type AddressRecord,
  isOutcomeUnknown,
  ReauthenticationError,
  useInstitution,
  useIsBusinessUser,
} from '@/library';
import type { AddressFormValues } from '@/ui/addresses/addressValues';
import type { AddressPair } from '../profileFields';
import { useUpdateAddress } from '../profileRequests';
import { isSameAddress, serializeAddress, toAddressFormValues } from './addressRecords';

/**
 * After "unknown" the bank may have the address. With "left" the member has signed out meanwhile, and nothing more may be done
 * in their name. With "unconfirmed" they didn't say who they are, and would only be asked again.
 */
type Outcome = 'success' | 'refused' | 'unknown' | 'skipped' | 'left' | 'unconfirmed';

type Send = (address: AddressRecord) => Promise<unknown>;

async function saveAddress(send: Send, values: AddressFormValues): Promise<Outcome> {
  try {
    return (await send(serializeAddress(values))) === undefined ? 'left' : 'success';
  } catch (error) {
    if (error instanceof ReauthenticationError) {
      return 'unconfirmed';
    }
    return isOutcomeUnknown(error) ? 'unknown' : 'refused';
  }
}

function useSuccessTexts(isBusinessUser: boolean) {
  const { t } = useL10n();
  return {
    both: t('edit-profile-toast-success-update-addresses', 'Addresses updated.'),
    primary: isBusinessUser
      ? t('edit-profile-toast-success-update-business-address', 'Business address updated.')
      : t('edit-profile-toast-success-update-residential-address', 'Residential address updated.'),
    mailing: t('edit-profile-toast-success-update-mailing-address', 'Mailing address updated.'),
  };
}

export function useEditAddress({ primary, mailing }: AddressPair, close: () => void) {
  const { throwToast } = useToasts();
  const isBusinessUser = useIsBusinessUser();
  const institutionHasMailingAddress = Boolean(useInstitution()?.has_mailing_address) && !isBusinessUser;
  const texts = useSuccessTexts(isBusinessUser);
  const organizationUpdate = useUpdateOrgAddress();
  const residenceUpdate = useUpdateAddress('primary');
  const mailingUpdate = useUpdateAddress('mailing');
  const primaryUpdate = isBusinessUser ? organizationUpdate : residenceUpdate;

  const [initial] = useState({ primary: toAddressFormValues(primary), mailing: toAddressFormValues(mailing) });
  const typed = useRef(initial);
  const saved = useRef(initial);
  // An address that was the same stays the same, also where only one of them is shown.
  const [addressesMatch, setAddressesMatch] = useState(() => isSameAddress(primary, mailing));

  const submitForm = async () => {
    const changed = { ...typed.current, ...(addressesMatch && { mailing: typed.current.primary }) };
    const saveChanged = async (which: keyof AddressPair, send: Send): Promise<Outcome> => {
      if (isEqual(changed[which], saved.current[which])) {
        return 'skipped';
      }
      const outcome = await saveAddress(send, changed[which]);
      if (outcome === 'success') {
        saved.current = { ...saved.current, [which]: changed[which] };
      }
      return outcome;
    };

    // One after the other: each reply holds the whole member, and the later one must know of both changes.
    const primaryOutcome = await saveChanged('primary', primaryUpdate.sendAsync);
    const mustEnd = primaryOutcome === 'left' || primaryOutcome === 'unconfirmed';
    const mailingOutcome = mustEnd ? primaryOutcome : await saveChanged('mailing', mailingUpdate.sendAsync);
    if (mailingOutcome === 'left') {
      return;
    }
    const outcomes = [primaryOutcome, mailingOutcome];
    // What was typed and didn't reach the bank's books can be corrected or sent again.
    if (!outcomes.includes('refused') && !outcomes.includes('unconfirmed')) {
      close();
    }
    if (outcomes.includes('refused') || outcomes.includes('unknown')) {
      return;
    }
    if (primaryOutcome === 'success') {
      throwToast({ kind: 'success', message: mailingOutcome === 'success' ? texts.both : texts.primary });
    } else if (mailingOutcome === 'success') {
      throwToast({ kind: 'success', message: texts.mailing });
    }
  };
  return {
    initial,
    addressesMatch,
    onCheck: () => setAddressesMatch(!addressesMatch),
    setPrimaryFormValues: (values: AddressFormValues) => {
      typed.current = { ...typed.current, primary: values };
    },
    setMailingFormValues: (values: AddressFormValues) => {
      typed.current = { ...typed.current, mailing: values };
    },
    submitForm,
    loading: primaryUpdate.loading || mailingUpdate.loading,
    isBusinessUser,
    institutionHasMailingAddress,
  };
}
