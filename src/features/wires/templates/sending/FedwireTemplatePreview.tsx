/*
 * Renders one wire template as a card, with a pressable heading and a toggle that unfolds the
 * details. The texts are looked up in the wire templates module by the template's ID, so a parent
 * passes the ID and the selection but no content. The selection belongs to the parent and is
 * reported back through a callback, while the folding is kept by a hook of the module and leaves
 * the selection alone.
 */
import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { INPUT_HIT_SLOP } from '@/constants';
import { useL10n } from '@/l10n';
import { modules } from '@/library';
import { triggerHaptic } from '@/platform/haptics';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { Icon } from '@/ui/icon/Icon';
import { useLineLimitUnlessLargeText } from '@/ui/inputs/textScale';
import { Collapsible } from '@/ui/sections/Collapsible';
import { ToggleIcon } from '@/ui/sections/ToggleIcon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { FlashUpdated } from './FlashUpdated';

interface FedwireTemplatePreviewProps {
  templateId: string;
  /**
   * Colours the card even without onSelect, but is announced as a checked state only together with
   * it.
   */
  selected: boolean;
  /** Makes the card selectable, like a radio button. */
  onSelect?(templateId: string): void;
  initiallyCollapsed?: boolean;
}

/** A card for a wire template, which expands to show the template's details. */
export function FedwireTemplatePreview({
  templateId,
  selected,
  onSelect,
  initiallyCollapsed = true,
}: FedwireTemplatePreviewProps) {
  const { t } = useL10n();
  const details = modules.wireTemplates.useTemplateDetails(templateId);
  const { collapsed, onToggle } = modules.wireTemplates.useFedwireTemplatePreview(initiallyCollapsed);
  const lineLimit = useLineLimitUnlessLargeText(1);
  // Comes after the hooks, because React needs the same hooks in the same order on every render,
  // including those without details.
  if (!details) {
    return null;
  }
  const { title, subheader, versionId, templateDetails, recipientDetails, bankDetails } = details;
  // Stays undefined without onSelect. Spreading undefined adds no props, so the heading then has
  // neither a role nor a press handler.
  const choice = onSelect && {
    accessibilityRole: 'radio' as const,
    'aria-checked': selected,
    onPress: () => {
      triggerHaptic('selection');
      onSelect(templateId);
    },
  };
  // The toggle is a sibling of the heading rather than a child, so pressing it folds the card
  // without selecting the template.
  return (
    <View style={[styles.card, selected && styles.selected]}>
      <View style={styles.row}>
        <Pressable
          accessible={Boolean(onSelect)}
          disabled={!onSelect}
          {...choice}
          style={[styles.texts, styles.padded]}
        >
          <TextComponent p1 bold black numberOfLines={lineLimit}>
            {title}
          </TextComponent>
          <TextComponent p2 dark numberOfLines={lineLimit}>
            {subheader}
          </TextComponent>
          <FlashUpdated versionId={versionId} />
        </Pressable>
        <ToggleIcon
          collapsed={collapsed}
          accessibilityLabel={t('wire-template-label-details', `Details of ${title}`, { title })}
          aria-expanded={!collapsed}
          hitslop={INPUT_HIT_SLOP}
          onPress={onToggle}
          style={styles.toggle}
        />
      </View>
      <Collapsible collapsed={collapsed}>
        <View style={styles.details}>
          <ItemSeparator style={styles.separator} />
          <Block header={templateDetails.header}>
            <Lines rows={templateDetails.rows} />
          </Block>
          <Block header={recipientDetails.header}>
            <Lines rows={recipientDetails.rows} />
          </Block>
          <Block header={bankDetails.header}>
            <View style={styles.bank}>
              <View style={styles.bankIcon}>
                <Icon aria-hidden icon="bank" size={16} color={Colors.PRIMARY} />
              </View>
              <View style={styles.texts}>
                <Lines rows={bankDetails.rows} />
              </View>
            </View>
          </Block>
        </View>
      </Collapsible>
    </View>
  );
}

function Block({ header, children }: PropsWithChildren<{ header: string }>) {
  return (
    <View style={styles.block}>
      <TextComponent p3 bold black accessibilityRole="header">
        {header}
      </TextComponent>
      {children}
    </View>
  );
}

/** Skips empty and duplicate rows. */
function Lines({ rows }: { rows: readonly (string | null | undefined)[] }) {
  // A Set keeps the first of several equal strings and preserves the order, so ['Birch', null,
  // 'Birch'] becomes ['Birch', null] and renders one line. The text can serve as the key because
  // no duplicates are left.
  return [...new Set(rows)].map(
    (row) =>
      row && (
        <TextComponent key={row} p2 dark>
          {row}
        </TextComponent>
      ),
  );
}

/**
 * In the style array, selected comes after card, so its colours win. The padding of the heading
 * lies inside the pressable and thus belongs to the touch area.
 */
const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 8, borderColor: Colors.LIGHT_GREY, backgroundColor: Colors.WHITE },
  selected: { borderColor: Colors.PRIMARY, backgroundColor: Colors.PRIMARY_5 },
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, gap: 2 },
  padded: { padding: 16 },
  toggle: { marginRight: 16 },
  details: { gap: 16, paddingHorizontal: 16, paddingBottom: 16 },
  separator: { marginVertical: 0 },
  block: { gap: 4 },
  bank: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  bankIcon: { padding: 8, borderRadius: 16, backgroundColor: Colors.PRIMARY_10 },
});
