/*
 * Draws one titled box of alert rows, where a tap on a row opens the screen that its item names.
 * The section works out for each row whether its state is unknown, and the row hands that on as a
 * route parameter. The rule screen uses it to decide whether the alerts must be fetched before the
 * switch is shown.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useNavigateTo } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import type { modules } from '@/library';
import { Tag } from '@/ui/design-system';
import { Icon } from '@/ui/icon/Icon';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { FieldTitle } from '../fields/FieldTitle';

interface AlertSectionProps {
  title: string;
  sectionKey: string;
  items: readonly modules.alerts.AlertSectionItem[];
  /** True if some alerts couldn't be loaded. An alert that appears to be off may then be on. */
  isIncomplete: boolean;
}

/**
 * An item that is active is known to be on even if loading was incomplete, so just the inactive
 * ones become unknown. With isIncomplete true, an active item gets isUnknown false and an inactive
 * one gets true.
 */
export function AlertSection({ title, sectionKey, items, isIncomplete }: AlertSectionProps) {
  return (
    <View>
      <FieldTitle text={title} />
      <View style={styles.box}>
        {items.map((item, index) => (
          <AlertItem
            key={`${sectionKey}-${item.key}`}
            item={item}
            isFirst={index === 0}
            isUnknown={isIncomplete && !item.isActive}
          />
        ))}
      </View>
    </View>
  );
}

interface AlertItemProps {
  item: modules.alerts.AlertSectionItem;
  /**
   * The first row has no divider, because the box already draws a border above it.
   */
  isFirst: boolean;
  isUnknown: boolean;
}

function AlertItem({ item, isFirst, isUnknown }: AlertItemProps) {
  const { t } = useL10n();
  const navigateTo = useNavigateTo();
  const isLarge = useIsLargeText();
  // The item's navigateTo is a screen name. It is renamed because the navigation function above
  // has the same name.
  const { key, alertName, isActive, configurableFields, navigateTo: screen } = item;
  // An active item without configurable fields is tagged "Always on", as the static security entry
  // is. An inactive item has no tag, even if its state is unknown. The static entries pass through
  // here too, so their screens also receive key and isUnknown.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      style={[styles.row, !isFirst && styles.divided]}
      onPress={() => navigateTo(screen, { key, isUnknown })}
    >
      <View style={[styles.texts, isLarge && styles.stacked]}>
        <TextComponent semiBold black style={!isLarge && styles.name}>
          {alertName}
        </TextComponent>
        {isActive && (
          <Tag
            kind="subdued"
            style={!isLarge && styles.tag}
            label={configurableFields ? t('alerts-tag-on', 'On') : t('alerts-tag-always-on', 'Always on')}
          />
        )}
      </View>
      <Icon aria-hidden icon="chevron-right" size={20} color={Colors.MEDIUM_GREY} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: 4, borderColor: Colors.LIGHT_GREY, backgroundColor: Colors.WHITE },
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  divided: { borderTopWidth: 1, borderTopColor: Colors.BORDER_GREY },
  texts: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  // At a large font size, the name and the tag don't fit on one line.
  stacked: { flexDirection: 'column', alignItems: 'flex-start', gap: 4 },
  name: { flex: 1 },
  tag: { alignSelf: 'center' },
});
