import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import {
  type AddressRecord,
  PERMISSION,
  useBusinessPermissions,
  useFeature,
  useInstitution,
  useIsBusinessUser,
} from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { selectOrgAddress } from '@/store/slices/organization';
import { selectCurrentBUser, selectUser } from '@/store/slices/session';
import { isSameAddress } from './address/addressRecords';

/** What the member can change on one line. */
export type TextFieldType = 'username' | 'email' | 'phone';

/** The member's own mailing address, and beside it where they live or where their business is. */
export interface AddressPair {
  primary?: AddressRecord;
  mailing?: AddressRecord;
}

interface FieldItem {
  id: string;
  title: string;
  editable: boolean;
}

interface TextFieldItem extends FieldItem {
  type: TextFieldType | 'password';
  value: string;
}

interface AddressFieldItem extends FieldItem {
  type: 'address';
  value: AddressRecord;
  /** Both are changed together. */
  addresses: AddressPair;
}

/** One row of the profile. */
export type ProfileFieldItem = TextFieldItem | AddressFieldItem;

export function useProfileFieldsPermissions() {
  const { featureEnabled } = useFeature();
  return {
    canEditEmail: featureEnabled('can_change_email'),
    canEditUsername: featureEnabled('can_change_username') && buildConfiguration.AUTHENTICATION_USERNAME === 'true',
    canEditPhone: featureEnabled('phone_change'),
  };
}

/** How the member signs in and is reached. What isn't known has no row, but a phone number can be added. */
export function useBasicFields(): ProfileFieldItem[] {
  const { t } = useL10n();
  const { isMobileEnabled } = useFeature();
  const { canEditEmail, canEditUsername, canEditPhone } = useProfileFieldsPermissions();
  const { username, email, phone } = useSelector(selectCurrentBUser) ?? {};
  const createRow = (
    type: TextFieldItem['type'],
    title: string,
    value: string | undefined,
    editable: boolean,
  ): TextFieldItem => ({
    id: type,
    type,
    title: t(`edit-profile-list-title-${type}`, title),
    value: value ?? '',
    editable,
  });
  return [
    createRow('username', 'Username', username, canEditUsername),
    createRow('email', 'Email', email, canEditEmail),
    createRow('phone', 'Phone number', phone?.number, canEditPhone),
    createRow('password', 'Password', isMobileEnabled('mobile_edit_password') ? '********' : '', true),
  ].filter(({ type, value, editable }) => value || (type === 'phone' && editable));
}

/** Somebody of a business changes its address if they may, and not their own mailing address. */
export function useAddressConfig(): ProfileFieldItem[] {
  const { t } = useL10n();
  const isBusinessUser = useIsBusinessUser();
  const [mayChangeOrganization] = useBusinessPermissions([PERMISSION.BUSINESS.WRITE.ORGANIZATION]);
  const canChange = useFeature().featureEnabled('address_change') && Boolean(mayChangeOrganization);
  const hasMailingAddresses = Boolean(useInstitution()?.has_mailing_address);
  const organizationAddress = useSelector(selectOrgAddress) ?? undefined;
  const own = useSelector(selectUser)?.addresses ?? [];
  const primary = isBusinessUser ? organizationAddress : own.find(({ type }) => type !== 'mailing');
  const mailing = own.find(({ type }) => type === 'mailing');

  const shared = { type: 'address', addresses: { primary, mailing } } as const;
  const rows: ProfileFieldItem[] = [];
  if (primary) {
    const title = isBusinessUser
      ? t('edit-profile-list-title-business-address', 'Business address')
      : t('edit-profile-list-title-residential-address', 'Residential address');
    rows.push({ ...shared, id: 'address', title, value: primary, editable: canChange });
  }
  if (mailing && hasMailingAddresses && !isSameAddress(primary, mailing)) {
    const title = t('edit-profile-list-title-mailing-address', 'Mailing address');
    rows.push({ ...shared, id: 'mailingAddress', title, value: mailing, editable: canChange && !isBusinessUser });
  }
  return rows;
}

/** The addresses of somebody who acts for themselves stand before the last of the other rows, which is the password. */
export function useRetailUserConfig(): ProfileFieldItem[] {
  const basicFields = useBasicFields();
  return [...basicFields.slice(0, -1), ...useAddressConfig(), ...basicFields.slice(-1)];
}
