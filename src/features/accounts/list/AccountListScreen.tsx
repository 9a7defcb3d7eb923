/*
 * Shows the accounts of the member in one scroll view: the main groups as flat rows, then the
 * collapsible groups. The sections hold only account ids, and each row reads its own account from
 * the store. The main rows are rendered in steps, and the collapsible groups follow when these are
 * complete. The edit mode lives in a context that the header controller, the rows and the save
 * button share.
 */
import { useRef } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAutoRefreshAccounts } from '@/hooks/accounts/useAutoRefreshAccounts';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useL10n } from '@/l10n';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { useIncrementalRows } from '@/ui/lists/useIncrementalRows';
import { useListMargin } from '@/ui/lists/useListMargin';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { AccountRow } from './AccountRow';
import { type AccountSection, countAccounts, useGroupSections } from './accountSections';
import { CollapsibleAccountSection } from './CollapsibleAccountSection';
import { EditModeProvider, useEditModeContext } from './editing/EditModeContext';
import { EditModeController } from './editing/EditModeController';
import { FloatingSaveButton, SAVE_BUTTON_SPACE } from './editing/FloatingSaveButton';
import { GroupHeader } from './GroupHeader';

/**
 * Adds the route to the shared parameter types. The screen is opened without parameters.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    AccountList: undefined;
  }
}

/**
 * The provider must be above both children. Without it they would get the default context, whose
 * functions do nothing.
 */
export function AccountListScreen() {
  return (
    <EditModeProvider>
      <EditModeController />
      <AccountList />
    </EditModeProvider>
  );
}

/** Returns a flat list, in which each section heading is followed by its accounts. */
function toListItems(sections: readonly AccountSection[]) {
  // A section "Loans" with the accounts Car and Roof becomes three items with the ids "Loans",
  // "Loans Car" and "Loans Roof". The group is part of the id so that an account listed in two
  // groups would still have unique ids.
  return sections.flatMap((section) => [
    { id: section.groupType, section },
    ...section.data.map(({ id: accountId }, row) => ({
      id: `${section.groupType} ${accountId}`,
      accountId,
      isFirst: row === 0,
    })),
  ]);
}

function renderItem(entry: ReturnType<typeof toListItems>[number]) {
  // The separator comes before a row and not after it, so there is none below a heading or at the
  // end of a group.
  return 'section' in entry ? (
    <GroupHeader section={entry.section} />
  ) : (
    <>
      {!entry.isFirst && <ItemSeparator style={styles.separator} />}
      <AccountRow id={entry.accountId} />
    </>
  );
}

function AccountList() {
  const { t } = useL10n();
  const margin = useListMargin();
  const { isEditing } = useEditModeContext();
  const { bottom } = useSafeAreaInsets();
  const [mainSections, footerSections] = useGroupSections();
  const hasAccounts = mainSections.length + footerSections.length > 0;
  // The refresh is suspended during editing, so the list doesn't change under the member's finger.
  // The result feeds the placeholder that is shown while there are no accounts.
  const known = useAutoRefreshAccounts(hasAccounts, isEditing);
  const { rows, isWhole } = useIncrementalRows(toListItems(mainSections), renderItem);
  const list = useRef<ScrollViewInstance>(null);
  // Brings the rows of a group that was just expanded into view. Without main groups the
  // collapsible ones start at the top, and scrolling to the end could push the tapped heading off
  // the screen.
  const showFooter = () => {
    if (mainSections.length > 0) {
      list.current?.scrollToEnd({ animated: true });
    }
  };
  // The padding at the end makes room for the save button in the edit mode: with a bottom inset of
  // 34 it is 34 + 90 = 124 instead of 40.
  return (
    <View testID="account-list" style={[styles.screen, { paddingHorizontal: margin }]}>
      <TextComponent bold black accessibilityRole="header" style={styles.title}>
        {t('account-list-title-my-accounts', 'My accounts')}
      </TextComponent>
      <ScrollViewWithScrollContext
        ref={list}
        bounces={false}
        overScrollMode="never"
        contentContainerStyle={{ paddingBottom: isEditing ? bottom + SAVE_BUTTON_SPACE : 40 }}
      >
        {rows}
        {!hasAccounts && (
          <View style={styles.empty}>
            <ListPlaceholder
              {...known}
              errorMessage={t('account-list-error-message', 'We cannot load your accounts. Please tap to try again.')}
            >
              <TextComponent p1 dark>
                {t('account-list-text-empty', 'You have no accounts')}
              </TextComponent>
            </ListPlaceholder>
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
