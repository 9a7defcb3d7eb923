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

/** Fields that are edited in a single text input. */
export type TextFieldType = 'username' | 'email' | 'phone';

/** `primary` is the residential address or, for business users, the address of the business. */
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
  /** All addresses of the member, because one form edits them together. */
  addresses: AddressPair;
}

export type ProfileFieldItem = TextFieldItem | AddressFieldItem;

export function useProfileFieldsPermissions() {
  const { featureEnabled } = useFeature();
  return {
    canEditEmail: featureEnabled('can_change_email'),
    canEditUsername: featureEnabled('can_change_username') && buildConfiguration.AUTHENTICATION_USERNAME === 'true',
    canEditPhone: featureEnabled('phone_change'),
  };
}

/** Returns the profile fields that have a value, and the phone number if the member may add one. */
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

/** Business users need a permission to edit the business address, and can't edit their mailing address. */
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

/** Returns the fields of a personal user, with the addresses before the password. */
export function useRetailUserConfig(): ProfileFieldItem[] {
  const basicFields = useBasicFields();
  return [...basicFields.slice(0, -1), ...useAddressConfig(), ...basicFields.slice(-1)];
}
