/*
 * Builds the drawer in which one profile field is edited, with EditText as its single screen.
 */
import { useL10n } from '@/l10n';
import { type DrawerController, type DrawerScreenDescriptor, useDrawer } from '@/ui/drawers';
import type { TextFieldType } from '../profileFields';
import { EditText, type EditTextParams } from './EditText';

interface EditedField {
  type: TextFieldType;
  title: string;
  value: string;
}

export function useEditFieldDrawer({ type, title, value }: EditedField): DrawerController {
  const { t } = useL10n();
  // The value is passed on as it came, because EditText itself removes the formatting of a phone
  // number. A title of 'Email' gives the text 'Edit email'.
  const screen: DrawerScreenDescriptor<EditTextParams> = {
    routeName: 'EditText',
    component: EditText,
    initialParams: { type, value },
    title: t(`edit-profile-title-edit-${type}`, `Edit ${title.toLowerCase()}`),
    fullScreen: true,
    disableDefaultBottomPadding: true,
  };
  return useDrawer([screen]);
}
