import { useContext, useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useSudoContext } from '@/hooks/session/SudoContext';
import { useL10n } from '@/l10n';
import { PERMISSION, useBusinessFeature, useFeature, useInstitution } from '@/library';
import type { RootState } from '@/store/reducers';
import type { DrawerController, DrawerScreenDescriptor } from '../protocol';
import { useDrawer } from '../useDrawer';
import { AddAccountContext } from './AddAccountContext';
import { AddAccountPage, type AddAccountPageParams } from './AddAccountPage';
import { DrawerEvents, type GroupedAccounts, GroupedAccountsDrawer } from './GroupedAccountsDrawer';

interface SelectAccountDrawerArguments extends Partial<GroupedAccounts> {
  groups: GroupedAccounts['groups'];
  /** The id is empty after deselection. */
  onSelect(accountId: string): void;
}

function createPageOptions(page: AddAccountPageParams['page'], isFullScreen: boolean) {
  const screen: DrawerScreenDescriptor<AddAccountPageParams> = {
    routeName: page,
    component: AddAccountPage,
    initialParams: { page },
    fullScreen: isFullScreen,
    disableDefaultBottomPadding: isFullScreen,
  };
  return screen;
}

/** Pages for members who can only link an account manually. They don't need the page for choosing a method. */
const MANUAL = [createPageOptions('AddAccountManual', true)];
const ALL_WAYS = [
  createPageOptions('AddAccountOptions', false),
  createPageOptions('AddAccountInstant', true),
  ...MANUAL,
];

/**
 * Returns a drawer for selecting an account. If `canAddExternalAccount` is set, permitted members can link an external
 * account. For these members, the drawer opens with the page for linking one if the loaded list is empty.
 */
export function useSelectAccountDrawer({
  groups,
  selected,
  onSelect,
  canAddExternalAccount = false,
}: SelectAccountDrawerArguments): DrawerController {
  const { t } = useL10n();
  const canLinkAccounts = useContext(AddAccountContext) !== undefined;
  const isPermitted = useBusinessFeature(PERMISSION.BUSINESS_FEATURES.ADD_EXTERNAL_ACCOUNT);
  const canLinkInstantly = useFeature().featureEnabled('instant_account_verification');
  const mustConfirmIdentity = useInstitution()?.sudo_mode_required_for_add_external_account;
  const { handleCallback, prompting } = useSudoContext();

  const canAdd = canAddExternalAccount && isPermitted && canLinkAccounts;
  const areAccountsKnown = useSelector(({ accounts }: RootState) => accounts.didFetch);
  const beginsWithAdding = canAdd && groups.length === 0 && areAccountsKnown;
  const accountList: DrawerScreenDescriptor<GroupedAccounts> = {
    routeName: 'SelectAccount',
    component: GroupedAccountsDrawer,
    initialParams: { groups, selected, canAddExternalAccount: canAdd },
    hideTitle: true,
    disableDefaultBottomPadding: true,
  };
  const addingPages = canLinkInstantly ? ALL_WAYS : MANUAL;
  const title = t('transfer-title-add-new-bank-account', 'Add a new bank account');
  const drawer = useDrawer([...(beginsWithAdding ? [] : [accountList]), ...(canAdd ? addingPages : [])], { title });

  useEffect(() => {
    drawer.on(DrawerEvents.select, (payload?: { selected?: string }) => onSelect(payload?.selected || ''));
  }, [drawer, onSelect]);

  // Updates the open drawer, for example after the accounts have loaded.
  useEffect(() => drawer.emit(DrawerEvents.groups, { groups }), [drawer, groups]);

  // Linking an account can require re-authentication. The account list starts it, but this drawer may open without one.
  const openConfirmed = handleCallback(drawer.open);
  const open = () => {
    if (!beginsWithAdding || !mustConfirmIdentity) {
      drawer.open();
    } else if (!prompting) {
      openConfirmed();
    }
  };
  return { ...drawer, open };
}
