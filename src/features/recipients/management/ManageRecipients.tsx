/*
 * Shows a title above one tab per kind of saved recipient, or a short text if no kind is
 * available. The tabs are computed from the institution's features and the member's ACH
 * permission, then filtered, so their order in the array is their order on the screen. Each tab's
 * component loads its own recipients.
 */
import { StyleSheet, View } from 'react-native';
import { useIsTransferFeatureEnabled } from '@/features/transfers';
import { useL10n } from '@/l10n';
import { modules, useFeature } from '@/library';
import { PAGE } from '@/ui/screens/page';
import { ScreenTitle } from '@/ui/screens/ScreenTitle';
import { TabBar, TabBarScreen } from '@/ui/tabs/TabBar';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { ManageAchRecipients } from './ManageAchRecipients';
import { ManageMembers } from './ManageMembers';
import { ManagePayees } from './ManagePayees';
import { ManageWireRecipients } from './ManageWireRecipients';
import { UnifiedRecipientsTab } from './UnifiedRecipientsTab';

/**
 * Adds the route to the app's shared map of screen parameters by declaration merging. Undefined
 * means that the screen takes no parameters.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    ManageRecipients: undefined;
  }
}

/**
 * The tab bar is rendered only if it has at least one screen; an empty array leads to the text
 * instead.
 */
export function ManageRecipients() {
  const { t } = useL10n();
  const tabs = useRecipientTabs();
  return (
    <View style={styles.screen}>
      <ScreenTitle
        title={t('manage-recipients-title', 'Manage recipients')}
        testID="manage-recipients-title"
        style={PAGE}
      />
      {tabs.length > 0 ? (
        <TabBar>
          {tabs.map(({ name, title, getComponent }) => (
            <TabBarScreen key={name} name={name} getComponent={getComponent} options={{ title }} />
          ))}
        </TabBar>
      ) : (
        <TextComponent p1 dark style={PAGE}>
          {t('manage-recipients-label-nothing', 'There are no saved recipients to manage.')}
        </TextComponent>
      )}
    </View>
  );
}

/** Returns the tabs for the payment types that the member can use. */
function useRecipientTabs() {
  const { t } = useL10n();
  const { isMobileEnabled } = useFeature();
  const { isEnabled } = useIsTransferFeatureEnabled();
  // The hook's result is stored first, because a hook behind && would be skipped in some renders,
  // which React doesn't allow.
  const mayManage = modules.achPayments.useManageRecipientPermission();
  // Both the ACH tab and the unified tab need this, and isUnified picks between them, so at most
  // one of the two is shown. With ACH payments disabled, neither appears, even if unified
  // recipients are enabled.
  const hasAch = isEnabled('ach-payments') && mayManage;
  const isUnified = isMobileEnabled('mobile_unified_recipients');
  const tabs = [
    {
      name: 'Members',
      title: t('manage-recipients-title-m2m', 'Members'),
      // The arrow function is new on each render, but it returns the same module-level component,
      // so the component's identity stays stable.
      getComponent: () => ManageMembers,
      isShown: isEnabled('m2m'),
    },
    {
      name: 'Payees',
      title: t('manage-recipients-title-payees', 'Payees'),
      getComponent: () => ManagePayees,
      isShown: isEnabled('billpay'),
    },
    {
      name: 'Wires',
      title: t('manage-recipients-title-wires', 'Wires'),
      getComponent: () => ManageWireRecipients,
      isShown: isEnabled('wires') && isMobileEnabled('mobile_manage_wire_recipients'),
    },
    { name: 'ACH', title: 'ACH', getComponent: () => ManageAchRecipients, isShown: !isUnified && hasAch },
    {
      name: 'Recipients',
      title: t('manage-recipients-title-recipients', 'Recipients'),
      getComponent: () => UnifiedRecipientsTab,
      isShown: isUnified && hasAch,
    },
  ];
  return tabs.filter(({ isShown }) => isShown);
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.WHITE } });
