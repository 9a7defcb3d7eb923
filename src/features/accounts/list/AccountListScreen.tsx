import { Fragment, useRef } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKnownAccounts } from '@/hooks/accounts/useKnownAccounts';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useIsWhole } from '@/hooks/useIsWhole';
import { useL10n } from '@/l10n';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { NoRows } from '@/ui/lists/NoRows';
import { useListMargin } from '@/ui/lists/useListMargin';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { AccountRow } from './AccountRow';
import { countAccounts, useGroupSections } from './accountSections';
import { CollapsibleAccountSection } from './CollapsibleAccountSection';
import { EditModeProvider, useEditModeContext } from './editing/EditModeContext';
import { EditModeController } from './editing/EditModeController';
import { FloatingSaveButton, SAVE_BUTTON_ROOM } from './editing/FloatingSaveButton';
import { GroupHeader } from './GroupHeader';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    AccountList: undefined;
  }
}

/** A tall phone shows no more rows than this before somebody scrolls. */
const SEEN_AT_ONCE = 20;

/** Every account that the member has at the institution. The feed keeps them fresh; a link may lead here before it. */
export function AccountListScreen() {
  return (
    <EditModeProvider>
      <EditModeController />
      <AccountList />
    </EditModeProvider>
  );
}

function AccountList() {
  const { t } = useL10n();
  const margin = useListMargin();
  const { isEditing } = useEditModeContext();
  const { bottom } = useSafeAreaInsets();
  const [mainSections, footerSections] = useGroupSections();
  const hasAccounts = mainSections.length + footerSections.length > 0;
  const known = useKnownAccounts(hasAccounts);
  const isWhole = useIsWhole();
  const list = useRef<ScrollViewInstance>(null);
  const showFooter = () => {
    if (mainSections.length > 0) {
      list.current?.scrollToEnd({ animated: true });
    }
  };
  return (
    <View testID="account-list" style={[styles.screen, { paddingHorizontal: margin }]}>
      <TextComponent bold black accessibilityRole="header" style={styles.title}>
        {t('account-list-title-my-accounts', 'My accounts')}
      </TextComponent>
      <ScrollViewWithScrollContext
        ref={list}
        bounces={false}
        overScrollMode="never"
        contentContainerStyle={{ paddingBottom: isEditing ? bottom + SAVE_BUTTON_ROOM : 40 }}
      >
        {mainSections.map((section) => (
          <Fragment key={section.groupType}>
            <GroupHeader section={section} />
            {section.data.slice(0, isWhole ? undefined : SEEN_AT_ONCE).map(({ id }, index) => (
              <Fragment key={id}>
                {index > 0 && <ItemSeparator style={styles.separator} />}
                <AccountRow id={id} />
              </Fragment>
            ))}
          </Fragment>
        ))}
        {!hasAccounts && (
          <View style={styles.empty}>
            <NoRows
              {...known}
              errorMessage={t('account-list-error-message', 'We cannot load your accounts. Please tap to try again.')}
            >
              <TextComponent p1 dark>
                {t('account-list-text-empty', 'You have no accounts')}
              </TextComponent>
            </NoRows>
          </View>
        )}
        {isWhole &&
          footerSections.map((section) => (
            <CollapsibleAccountSection key={section.groupType} section={section} onPressOpen={showFooter} />
          ))}
      </ScrollViewWithScrollContext>
      {isEditing && <FloatingSaveButton accountCount={countAccounts([...mainSections, ...footerSections])} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  title: { margin: 20, fontSize: 20 },
  empty: { paddingVertical: 16, paddingHorizontal: 20 },
  separator: { marginVertical: 0, marginHorizontal: 20 },
});
