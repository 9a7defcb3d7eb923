export { AddAccountContext, type AddAccountPages } from './accounts/AddAccountContext';
export { DrawerEvents } from './accounts/GroupedAccountsDrawer';
export { useSelectAccountDrawer } from './accounts/useSelectAccountDrawer';
export { useTranslatedSectionHeaders } from './accounts/useTranslatedSectionHeaders';
export * as days from './calendar/days';
export { MonthCalendar } from './calendar/MonthCalendar';
export { useCalendarDrawer } from './calendar/useCalendarDrawer';
export { useAccountSelectionDrawer, useCardSelectionDrawer } from './checklists/useChecklistDrawers';
export { ConfirmationDrawer } from './confirmation/ConfirmationDrawer';
export { useSimpleConfirmationDrawer } from './confirmation/useSimpleConfirmationDrawer';
export { useDetailsDrawer } from './details/useDetailsDrawer';
export { BackButton, HideButton } from './host/buttons';
export { DrawerAnimationWarmup } from './host/DrawerAnimationWarmup';
export { drawerScreen } from './host/DrawerScreen';
export { useLinkDrawer } from './links/useLinkDrawer';
export { AddNewButton } from './options/AddNewButton';
export { OptionList } from './options/OptionList';
export { OptionRow } from './options/OptionRow';
export { SelectionList } from './options/SelectionList';
export { useOptionDrawer } from './options/useOptionDrawer';
export { useSelectAddedItem } from './options/useSelectAddedItem';
export { useSelectAndClose } from './options/useSelectAndClose';
export { useSelectionDrawer } from './options/useSelectionDrawer';
export { useUpdatePhoneDrawer } from './phone/useUpdatePhoneDrawer';
export {
  type DrawerCloseMode,
  type DrawerConfig,
  type DrawerController,
  type DrawerDisplayOptions,
  DrawerEventNames,
  type DrawerScreenDescriptor,
  type DrawerScreenProps,
} from './protocol';
export { useDrawer } from './useDrawer';
