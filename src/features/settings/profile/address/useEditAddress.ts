/*
 * Holds the state of the address form and saves what was changed. Typed values are collected in a
 * ref until `submitForm` compares them with the last saved ones and sends the primary address,
 * then the mailing address. `saveAddress` turns each result or error into an `Outcome`, and the
 * two outcomes together decide whether the form closes and which message appears.
 */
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
 * - "unknown": the bank may have saved the address.
 * - "left": the member has signed out.
 * - "unconfirmed": the member cancelled the re-authentication.
 */
type Outcome = 'success' | 'refused' | 'unknown' | 'skipped' | 'left' | 'unconfirmed';

type Send = (address: AddressRecord) => Promise<unknown>;

async function saveAddress(send: Send, values: AddressFormValues): Promise<Outcome> {
  try {
    // An undefined result isn't a success: it means that the session ended before the response
    // could be used.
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
  // Business users edit the address of their organization, which has no separate mailing address
  // in this form.
  const institutionHasMailingAddress = Boolean(useInstitution()?.has_mailing_address) && !isBusinessUser;
  const texts = useSuccessTexts(isBusinessUser);
  const organizationUpdate = useUpdateOrgAddress();
  const residenceUpdate = useUpdateAddress('primary');
  const mailingUpdate = useUpdateAddress('mailing');
  const primaryUpdate = isBusinessUser ? organizationUpdate : residenceUpdate;

  // Computed in the first render only. Saving one address updates the user record, and the form
  // must not start over from it while the other is still being edited.
  const [initial] = useState({ primary: toAddressFormValues(primary), mailing: toAddressFormValues(mailing) });
  // Refs, because typing needs no new render here and `submitForm` must read the latest values
  // after each await.
  const typed = useRef(initial);
  const saved = useRef(initial);
  // If both addresses are equal, changes to the primary address also apply to the mailing address.
  const [addressesMatch, setAddressesMatch] = useState(() => isSameAddress(primary, mailing));

  const submitForm = async () => {
    // Spreading `false` adds nothing, so the typed mailing address is kept unless the checkbox is
    // selected.
    const changed = { ...typed.current, ...(addressesMatch && { mailing: typed.current.primary }) };
    const saveChanged = async (which: keyof AddressPair, send: Send): Promise<Outcome> => {
      if (isEqual(changed[which], saved.current[which])) {
        return 'skipped';
      }
      const outcome = await saveAddress(send, changed[which]);
      if (outcome === 'success') {
        // Remembered per address. If the primary address is refused and the mailing address saved,
        // the next attempt sends only the primary one.
        saved.current = { ...saved.current, [which]: changed[which] };
      }
      return outcome;
    };

    // Sequential, because each response contains the whole user. The last response then includes both new addresses.
    const primaryOutcome = await saveChanged('primary', primaryUpdate.sendAsync);
    // Without a session or a confirmation, a second request would be pointless. The mailing
    // address takes over the primary outcome, so the check for "left" below covers both.
    const mustEnd = primaryOutcome === 'left' || primaryOutcome === 'unconfirmed';
    const mailingOutcome = mustEnd ? primaryOutcome : await saveChanged('mailing', mailingUpdate.sendAsync);
    if (mailingOutcome === 'left') {
      return;
    }
    const outcomes = [primaryOutcome, mailingOutcome];
    // The form stays open after a rejected or unconfirmed change, so that the member can correct or resend it.
    if (!outcomes.includes('refused') && !outcomes.includes('unconfirmed')) {
      close();
    }
    // A saved address isn't announced if the other was refused or is unknown. With "success" and
    // "unknown", the form closes without a success message. With "success" and "unconfirmed", it
    // stays open and reports the primary address.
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
