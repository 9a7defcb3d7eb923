/*
 * Draws the card of one template with its name, recipient and account, and a menu for editing or
 * deleting it. The card holds no state itself: the container hook keeps the open flag and supplies
 * the handlers. The kebab button toggles the flag, and choosing a menu row runs its action and
 * closes the menu.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useL10n } from '@/l10n';
import type { modules } from '@/library';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { KebabButton } from '@/ui/tooltip';
import { DestinationAccount } from '../DestinationAccount';
import { useTemplatePreviewContainer } from './useTemplatePreviewContainer';

export function TemplatePreview({ template, recipient }: modules.wireTemplates.TemplateWithRecipient) {
  const { t } = useL10n();
  // Each card calls the hook for its own template, so opening one menu doesn't open the others.
  const { isFloatOpen, toggleIsOpen, onEditTemplate, onDelete } = useTemplatePreviewContainer(template.id);
  // The animated view is itself what the condition adds and removes, which lets the fade run in
  // both directions. The menu sits inside the first row because its position is relative to that
  // row.
  return (
    <View style={styles.card}>
      <View style={styles.firstRow}>
        <TextComponent p1 bold black shrink>
          {template.name}
        </TextComponent>
        <KebabButton
          accessibilityLabel={t('wire-template-label-options', 'More template options')}
          accessibilityHint={t('wire-template-hint-options', 'Edit or delete wire template')}
          onPress={toggleIsOpen}
        />
        {isFloatOpen && (
          <Animated.View
            accessibilityRole="menu"
            entering={FadeIn.springify()}
            exiting={FadeOut.springify()}
            style={styles.menu}
          >
            <MenuRow icon="edit" label={t('wire-template-button-edit', 'Edit')} onPress={onEditTemplate} />
            <MenuRow icon="trash" label={t('wire-template-button-delete', 'Delete')} onPress={onDelete} />
          </Animated.View>
        )}
      </View>
      <TextComponent p2 dark>
        {recipient.name}
      </TextComponent>
      <DestinationAccount recipient={recipient} />
    </View>
  );
}

/**
 * One entry of the menu. The icon is decorative and hidden from screen readers, so the label alone
 * names the entry. The row is at least 44 high, which leaves enough room to tap although the icon
 * measures just 20.
 */
function MenuRow({ icon, label, onPress }: { icon: string; label: string; onPress(): void }) {
  return (
    <Pressable accessibilityRole="menuitem" onPress={onPress} style={styles.menuRow}>
      <Icon aria-hidden icon={icon} size={20} color={Colors.DARK_GREY} />
      <TextComponent p1 black>
        {label}
      </TextComponent>
    </Pressable>
  );
}

/**
 * The menu is positioned absolutely, with its top at the lower edge of the first row, so opening
 * it covers the content below instead of moving it. The zIndex here settles the order within a
 * single card; the list cells settle the order between cards.
 */
const styles = StyleSheet.create({
  card: { padding: 16, borderWidth: 1, borderRadius: 8, borderColor: Colors.LIGHT_GREY, backgroundColor: Colors.WHITE },
  // Keeps the open menu above the rest of the card, which is rendered later.
  firstRow: { zIndex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  menu: {
    position: 'absolute',
    top: '100%',
    right: 0,
    minWidth: 140,
    paddingVertical: 4,
    borderRadius: 8,
    backgroundColor: Colors.WHITE,
    boxShadow: '0 2px 12px rgba(51, 51, 51, 0.24)',
  },
  menuRow: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingHorizontal: 16 },
});
