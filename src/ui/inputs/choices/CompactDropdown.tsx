/*
 * Configures the general Dropdown as a small pill and holds no state of its own. Items, value and
 * change handler go straight through, while label, icons, sizes and most styles are fixed here.
 * The styles work by overriding Dropdown's defaults, so they depend on the order in which Dropdown
 * merges them.
 */
import { StyleSheet } from 'react-native';
import { useL10n } from '@/l10n';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { COMPACT_ITEM_HEIGHT, Dropdown, type DropdownProps } from './Dropdown';
import { DropdownIcon } from './DropdownIcon';

type CompactDropdownProps<Value extends string | number> = Pick<
  DropdownProps<Value>,
  'items' | 'onChangeValue' | 'value' | 'viewStyle' | 'closeKeyboardOnSelect'
>;

/**
 * Defined outside the component, because a new function on each render would be a new component
 * type, and React would remount the icon.
 */
const ArrowDown = () => (
  <DropdownIcon icon="chevron-down" size={22} color={Colors.PRIMARY} testID="compact-dropdown-down" />
);
const ArrowUp = () => <DropdownIcon icon="chevron-up" size={22} color={Colors.PRIMARY} testID="compact-dropdown-up" />;

/** A pill-shaped dropdown that selects the department for a message. */
export function CompactDropdown<Value extends string | number>({
  items,
  onChangeValue,
  value,
  viewStyle,
  closeKeyboardOnSelect,
}: CompactDropdownProps<Value>) {
  const { t } = useL10n();
  // With `hideOverlay`, the label serves as placeholder and as the start of the accessibility
  // label. With `disableDeselect`, picking the selected department again never reports null.
  return (
    <Dropdown
      items={items}
      onChangeValue={onChangeValue}
      value={value}
      closeKeyboardOnSelect={closeKeyboardOnSelect}
      label={t('message-label-department', 'Department')}
      disableDeselect
      hideOverlay
      testID="compact-dropdown"
      itemHeight={COMPACT_ITEM_HEIGHT}
      viewStyle={[styles.container, viewStyle]}
      selectorStyle={styles.pill}
      labelStyle={styles.value}
      dropDownContainerStyle={styles.list}
      listItemLabelStyle={styles.itemText}
      listItemContainerStyle={styles.item}
      arrowDownIconComponent={ArrowDown}
      arrowUpIconComponent={ArrowUp}
    />
  );
}

/**
 * The zero minimum heights cancel Dropdown's scaled ones, which would make the pill and its rows
 * too tall.
 */
const styles = StyleSheet.create({
  container: { minWidth: 200, borderRadius: 4 },
  pill: {
    minHeight: 0,
    justifyContent: 'center',
    borderWidth: 0,
    borderRadius: 16,
    borderColor: Colors.PRIMARY_20,
    backgroundColor: Colors.PRIMARY_20,
  },
  value: { marginTop: 4, marginBottom: 4, fontSize: 14, fontFamily: Fonts.BOLD, color: Colors.NEVER_RED },
  list: { marginTop: 0, borderTopWidth: 0, borderRadius: 16, borderColor: Colors.BORDER_GREY },
  item: { minHeight: 0, paddingVertical: 8 },
  itemText: { fontSize: 14 },
});
