import { useRef } from 'react';
import { type SectionList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKnownAccounts } from '@/hooks/accounts/useKnownAccounts';
import { SectionListWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useL10n } from '@/l10n';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { NoRows } from '@/ui/lists/NoRows';
import { useListMargin } from '@/ui/lists/useListMargin';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { AccountRow } from './AccountRow';
import { type AccountSection, countAccounts, useGroupSections } from './accountSections';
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
  const known = useKnownAccounts(mainSections.length + footerSections.length > 0);
  const list = useRef<SectionList<{ id: string }, AccountSection>>(null);
  const showFooter = () => {
    if (mainSections.length > 0) {
      list.current?.getScrollResponder()?.scrollToEnd({ animated: true });
    }
  };
  return (
    <View testID="account-list" style={[styles.screen, { paddingHorizontal: margin }]}>
      <TextComponent bold black accessibilityRole="header" style={styles.title}>
        {t('account-list-title-my-accounts', 'My accounts')}
      </TextComponent>
      <SectionListWithScrollContext
        ref={list}
        bounces={false}
        overScrollMode="never"
        sections={mainSections}
        // The last one would stay above the groups of the footer.
        stickySectionHeadersEnabled={false}
        // As many as a tall phone shows at once.
        initialNumToRender={20}
        keyExtractor={({ id }) => id}
        renderSectionHeader={({ section }) => <GroupHeader section={section} />}
        renderItem={({ item, index }) => (
          <View style={[styles.row, index === 0 && styles.firstRow]}>
            <AccountRow id={item.id} />
          </View>
        )}
        ItemSeparatorComponent={Separator}
        ListEmptyComponent={
          footerSections.length > 0 ? undefined : (
            <View style={styles.row}>
              <NoRows
                {...known}
                errorMessage={t('account-list-error-message', 'We cannot load your accounts. Please tap to try again.')}
              >
                <TextComponent p1 dark>
                  {t('account-list-text-empty', 'You have no accounts')}
                </TextComponent>
              </NoRows>
            </View>
          )
        }
        ListFooterComponent={
          <View style={[styles.footer, isEditing && { paddingBottom: bottom + SAVE_BUTTON_ROOM }]}>
            {footerSections.map((section) => (
              <CollapsibleAccountSection key={section.groupType} section={section} onPressOpen={showFooter} />
            ))}
          </View>
        }
      />
      <FloatingSaveButton accountCount={countAccounts([...mainSections, ...footerSections])} />
    </View>
  );
}

function Separator() {
  return <ItemSeparator style={styles.separator} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  title: { margin: 20, fontSize: 20 },
  row: { paddingVertical: 16, paddingHorizontal: 20 },
  firstRow: { paddingTop: 0 },
  separator: { marginVertical: 0, marginHorizontal: 20 },
  footer: { paddingBottom: 40 },
});
