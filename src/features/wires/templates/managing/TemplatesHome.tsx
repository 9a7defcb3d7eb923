/*
 * Lists the wire templates as cards and offers a button to create a new one. The templates come
 * from the library's data hook, while a second hook fetches them if needed and reports the
 * outcome. As long as the list is empty, that outcome goes to a placeholder, which also gets the
 * reload function for a failed load. Creating a template opens the same screen as editing one, but
 * without an id.
 */
import type { PropsWithChildren } from 'react';
import { type ListRenderItem, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { FlatListWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { useL10n } from '@/l10n';
import { modules } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { PAGE } from '@/ui/screens/page';
import { ScreenTitle } from '@/ui/screens/ScreenTitle';
import { Colors } from '@/ui/theme/Colors';
import { NoTemplates } from '../NoTemplates';
import { useFetchTemplatesIfMissing } from '../useFetchTemplatesIfMissing';
import { TemplatePreview } from './TemplatePreview';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    WireTemplates: undefined;
  }
}

export function TemplatesHome() {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  const bottomPadding = useDefaultBottomPadding();
  const { templatesWithRecipients } = modules.wireTemplates.useData();
  const { outcome, reload } = useFetchTemplatesIfMissing();
  const create = () => navigate('AddOrEditTemplate');
  const createLabel = t('wire-template-button-create', '+ New template');
  // The header has the create button only if there are templates, because the empty state brings
  // its own and the member would otherwise see two. Cell and renderTemplatePreview are defined
  // outside the component, since a new Cell type on each render would remount all the cards and
  // lose their open menus.
  return (
    <FlatListWithScrollContext
      data={templatesWithRecipients}
      keyExtractor={({ template }) => template.id}
      renderItem={renderTemplatePreview}
      CellRendererComponent={Cell}
      showsVerticalScrollIndicator={false}
      ListHeaderComponent={
        <ScreenTitle title={t('wire-template-title-templates', 'Templates')} style={styles.head}>
          {templatesWithRecipients.length > 0 && <Button type="plain" label={createLabel} onPress={create} />}
        </ScreenTitle>
      }
      ListEmptyComponent={
        <ListPlaceholder
          outcome={outcome}
          errorMessage={t('wire-template-error-load', 'Your templates could not be loaded. Tap to try again.')}
          reload={reload}
        >
          <NoTemplates label={createLabel} onPress={create} />
        </ListPlaceholder>
      }
      style={styles.screen}
      contentContainerStyle={[styles.content, bottomPadding]}
    />
  );
}

/** Each cell gets a lower z-index than the previous one, because the open menu of a card overlaps the cards below. */
function Cell({ index, style, ...props }: PropsWithChildren<{ index: number; style?: StyleProp<ViewStyle> }>) {
  // The first cell gets 0, the second -1 and the third -2, so a menu that hangs out of the first
  // card covers the second. The zIndex comes after the list's own style to take precedence, and
  // the remaining props, including the children, have to reach the View.
  return <View {...props} style={[style, { zIndex: -index }]} />;
}

const renderTemplatePreview: ListRenderItem<modules.wireTemplates.TemplateWithRecipient> = ({ item }) => (
  <TemplatePreview {...item} />
);

/**
 * The bottom padding from the hook follows these styles in the array, so it wins where both set
 * the same property.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  content: { ...PAGE, paddingBottom: 20, gap: 16 },
  head: { marginBottom: 0 },
});
