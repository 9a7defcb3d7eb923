/*
 * Shows one field of the member's profile as a row, with an edit button that opens a drawer suited
 * to the field's type. `FieldBox` only selects the component; each component creates its own
 * drawer and passes the controller to the shared `EditButton`. Because every type has its own
 * component, its drawer hook runs unconditionally there, as React requires. Values are formatted
 * only for display, while the drawers receive the original data.
 */
import { logFirebaseEvent } from '@/analytics';
import { useL10n } from '@/l10n';
import { formatAddress, formatPhoneNumber, useIsBusinessUser } from '@/library';
import { Button } from '@/ui/buttons/Button';
import type { DrawerController } from '@/ui/drawers';
import { Colors } from '@/ui/theme/Colors';
import { Tooltip } from '@/ui/tooltip/Tooltip';
import { useEditAddressDrawer } from './address/useEditAddressDrawer';
import { ProfileRow } from './ProfileRow';
import { useEditPasswordDrawer } from './password/useEditPasswordDrawer';
import type { ProfileFieldItem, TextFieldType } from './profileFields';
import { useEditFieldDrawer } from './text/useEditFieldDrawer';

export function FieldBox({ field }: { field: ProfileFieldItem }) {
  switch (field.type) {
    case 'address':
      return <AddressField {...field} />;
    case 'password':
      return <PasswordField title={field.title} value={field.value} />;
    default:
      // `type` is repeated after the spread so that the narrowed value is used, which here can no
      // longer be `address` or `password`.
      return <TextField {...field} type={field.type} />;
  }
}

/**
 * Exactly one of tooltip and edit button is shown, depending on `editable`.
 */
function AddressField({ title, value, editable, addresses }: Extract<ProfileFieldItem, { type: 'address' }>) {
  const drawer = useEditAddressDrawer(addresses);
  return (
    <ProfileRow
      title={title}
      value={formatAddress(value)}
      explanation={!editable && <ReadOnlyTooltip title={title} />}
      action={editable && <EditButton title={title} type="address" drawer={drawer} />}
    />
  );
}

/**
 * Doesn't look at `editable`, so the password row has its edit button in every case.
 */
function PasswordField({ title, value }: { title: string; value: string }) {
  const drawer = useEditPasswordDrawer();
  return (
    <ProfileRow title={title} value={value} action={<EditButton title={title} type="password" drawer={drawer} />} />
  );
}

function TextField({
  type,
  title,
  value,
  editable,
}: {
  type: TextFieldType;
  title: string;
  value: string;
  editable: boolean;
}) {
  // The drawer gets the unformatted `value`; the phone format below is meant for reading only.
  const drawer = useEditFieldDrawer({ type, title, value });
  return (
    <ProfileRow
      title={title}
      value={type === 'phone' ? formatPhoneNumber(value) : value}
      action={editable && <EditButton title={title} type={type} drawer={drawer} />}
    />
  );
}

interface EditButtonProps {
  title: string;
  type: ProfileFieldItem['type'];
  drawer: DrawerController;
}

/**
 * The visible label is the same in each row, so the accessibility label adds the title, as in
 * "Edit this field: Email".
 */
function EditButton({ title, type, drawer }: EditButtonProps) {
  const { t } = useL10n();
  return (
    <Button
      type="plain"
      label={t('edit-profile-button-label-edit', 'Edit')}
      accessibilityLabel={`${t('edit-profile-button-label-verbose-edit', 'Edit this field')}: ${title}`}
      accessibilityHint={t('edit-profile-button-hint-edit', 'Tap to edit your profile information')}
      onPress={() => {
        drawer.open();
        // Only the type of the field is logged, for example `tap_edit_phone`, and not its content.
        logFirebaseEvent(`tap_edit_${type}`);
      }}
    />
  );
}

/** Explains who can change the address if the member isn't allowed to. */
function ReadOnlyTooltip({ title }: { title: string }) {
  const { t } = useL10n();
  // Lower case lets the title fit inside the sentence: "Home Address" gives "Please contact
  // Support to edit your home address." The business text doesn't use it.
  const name = title.toLowerCase();
  const text = useIsBusinessUser()
    ? t(
        'form-profile-address-field-tooltip-disabled-business',
        'You may not have permission to edit your address or editing is not allowed. Please contact an Admin user at your business or Support.',
      )
    : t('form-profile-address-field-tooltip-disabled', `Please contact Support to edit your ${name}.`, { title: name });
  return <Tooltip text={text} autocloseMs={5000} iconColor={Colors.MEDIUM_GREY} />;
}
