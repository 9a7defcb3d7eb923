/*
 * Shows the chosen item in a pressable field and, while open, a scrollable list of all items. The
 * parent owns the value: picking an item closes the list and calls `onChangeValue`, but the field
 * shows a different item only after the parent passes a new `value`. Whether the list is open is
 * local state, which the field toggles and an appearing keyboard resets. When the list is laid
 * out, it asks the surrounding keyboard avoidance to reveal it, and the selected row scrolls
 * itself into view.
 */
import { type ComponentRef, type ComponentType, useEffect, useRef, useState } from 'react';
import {
  type HostInstance,
  Keyboard,
  Platform,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { triggerHaptic } from '@/platform/haptics';
import { HitSlopArea } from '@/ui/buttons/HitSlopArea';
import { useKeyboardAvoidanceContext } from '@/ui/keyboard/KeyboardAvoidance';
import { testProperties } from '@/ui/testProperties';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { FloatingLabel } from '../FloatingLabel';
import { FormError } from '../FormError';
import { useTextScale } from '../textScale';
import { DropdownIcon } from './DropdownIcon';

/**
 * Minimum height of a row before text scaling, and the default for `itemHeight`.
 */
export const ITEM_HEIGHT = 40;
export const COMPACT_ITEM_HEIGHT = 34;

/**
 * `value` is also the React key of the row, so it must be unique within the list.
 */
export interface DropdownItem<Value extends string | number = string | number> {
  label: string;
  value: Value;
  /** Shown in the field if `hasDifferentLabels` is true. */
  truncatedLabel?: string;
  /** Shown in the open list if `hasDifferentLabels` is true. */
  verboseLabel?: string;
  testID?: string;
}

export interface DropdownProps<Value extends string | number> {
  items: readonly DropdownItem<Value>[];
  /**
   * Null, undefined or a value without a matching item leaves the field without a selection.
   */
  value?: Value | null;
  /** Called with null if the member picks the selected item again, which deselects it. */
  onChangeValue: (value: Value | null) => void;
  label?: string;
  disableDeselect?: boolean;
  error?: string;
  hasDifferentLabels?: boolean;
  /**
   * 'BOTTOM' pushes the following content down, while 'TOP' lays the list over the content above
   * the field.
   */
  dropDownDirection?: 'BOTTOM' | 'TOP';
  /** Number of items that are visible without scrolling. */
  maxItemPreview?: number;
  /**
   * Only limits the height of the list: 40 with 4 visible items gives 160 at a text scale of 1,
   * and 240 at 1.5. It doesn't resize the rows, so smaller rows also need
   * `listItemContainerStyle`.
   */
  itemHeight?: number;
  /**
   * Applies in both states. Without it, the open list uses 9999.
   */
  zIndex?: number;
  closeKeyboardOnSelect?: boolean;
  /** Hides the floating label above the value. */
  hideOverlay?: boolean;
  testID?: string;
  viewStyle?: StyleProp<ViewStyle>;
  /**
   * Merged before the open and error styles, so their border colors win over a color set here.
   */
  selectorStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  dropDownContainerStyle?: StyleProp<ViewStyle>;
  listItemLabelStyle?: StyleProp<TextStyle>;
  listItemContainerStyle?: StyleProp<ViewStyle>;
  /**
   * Pass a component defined outside of rendering, or the icon remounts whenever the parent
   * renders.
   */
  arrowDownIconComponent?: ComponentType;
  arrowUpIconComponent?: ComponentType;
  tickIconComponent?: ComponentType;
}

const ArrowDown = () => <DropdownIcon icon="chevron-down" color={Colors.MEDIUM_GREY} />;
const ArrowUp = () => <DropdownIcon icon="chevron-up" color={Colors.PRIMARY} />;
const Tick = () => <DropdownIcon icon="check" color={Colors.PRIMARY} />;

/** Enlarges the touch area, because `selectorStyle` can make the field smaller than a finger. */
const HIT_SLOP = { top: 6, bottom: 6 };

/** A field that opens a list of choices inside the page, not in a drawer. */
export function Dropdown<Value extends string | number>({
  items,
  value,
  onChangeValue,
  label = '',
  disableDeselect = false,
  error = '',
  hasDifferentLabels = false,
  dropDownDirection = 'BOTTOM',
  maxItemPreview = 4,
  itemHeight = ITEM_HEIGHT,
  zIndex,
  closeKeyboardOnSelect = true,
  hideOverlay = false,
  testID = 'dropdown',
  viewStyle,
  selectorStyle,
  labelStyle,
  dropDownContainerStyle,
  listItemLabelStyle,
  listItemContainerStyle,
  arrowDownIconComponent: ClosedIcon = ArrowDown,
  arrowUpIconComponent: OpenIcon = ArrowUp,
  tickIconComponent: SelectedIcon = Tick,
}: DropdownProps<Value>) {
  const [isOpen, setIsOpen] = useState(false);
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const listFrame = useRef<HostInstance>(null);
  const { showWhole } = useKeyboardAvoidanceContext();
  const scale = useTextScale();
  // The keyboard and an open list would compete for the same space, so the list closes when the
  // keyboard appears, for example after a tap on a text field. Android doesn't send
  // `keyboardWillShow`, so it has to use the later event.
  useEffect(() => {
    const event = Platform.OS === 'android' ? 'keyboardDidShow' : 'keyboardWillShow';
    const subscription = Keyboard.addListener(event, () => setIsOpen(false));
    return () => subscription.remove();
  }, []);

  // Missing or empty variants fall back to `label`. Example: with the label "Checking", truncated
  // "Chk" and verbose "Checking account", the field shows "Chk" and the list "Checking account".
  // Without `hasDifferentLabels`, both show "Checking".
  const getListedLabel = (item: DropdownItem<Value>) => (hasDifferentLabels && item.verboseLabel) || item.label;
  const chosen = items.find((item) => item.value === value);
  const chosenLabel = (hasDifferentLabels && chosen?.truncatedLabel) || chosen?.label;
  const hasError = error !== '';

  const pick = (picked: Value) => {
    // Closes the list first, whatever is reported afterwards.
    setIsOpen(false);
    triggerHaptic('selection');
    // Example: if "a" is selected, picking "a" reports null. With `disableDeselect`, it reports
    // "a" again, so the handler must accept an unchanged value.
    if (picked === value && !disableDeselect) {
      onChangeValue(null);
    } else if (picked) {
      onChangeValue(picked);
    }
  };

  return (
    <View
      {...testProperties(`${testID}-container`)}
      // A list that opens upwards covers other content, so it needs a higher z-index.
      style={[{ zIndex: isOpen ? (zIndex ?? 9999) : zIndex }, viewStyle]}
    >
      <View>
        <TouchableOpacity
          accessibilityRole="button"
          // Without `hideOverlay`, screen readers read the visible label and value.
          accessibilityLabel={hideOverlay ? [label, chosenLabel].filter(Boolean).join(' ') : undefined}
          aria-expanded={isOpen}
          activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
          hitSlop={HIT_SLOP}
          onPress={() => {
            // Runs when the field is pressed, both to open and to close the list. Picking an item
            // doesn't dismiss the keyboard.
            if (closeKeyboardOnSelect) {
              Keyboard.dismiss();
            }
            setIsOpen(!isOpen);
          }}
          {...testProperties(testID)}
          style={[
            styles.box,
            { minHeight: BOX_HEIGHT * scale },
            selectorStyle,
            isOpen && styles.open,
            hasError && styles.withError,
          ]}
        >
          {!hideOverlay && (
            <FloatingLabel label={label} isActive={isOpen || chosen !== undefined} isFocused={isOpen} error={false} />
          )}
          <View style={styles.text}>
            {chosen ? (
              <TextComponent
                // Screen readers read the full label instead of an abbreviation.
                accessibilityLabel={chosen.verboseLabel}
                numberOfLines={2}
                style={[styles.value, { marginTop: 16 * scale }, labelStyle]}
              >
                {chosenLabel}
              </TextComponent>
            ) : (
              hideOverlay && (
                <TextComponent style={[styles.placeholder, labelStyle]}>{isOpen ? '' : label}</TextComponent>
              )
            )}
          </View>
          {isOpen ? <OpenIcon /> : <ClosedIcon />}
          <HitSlopArea hitSlop={HIT_SLOP} />
        </TouchableOpacity>
        {isOpen && (
          <View
            ref={listFrame}
            // Scrolls to the list, because it may have opened behind the form's footer.
            onLayout={() => listFrame.current && showWhole(listFrame.current)}
            style={[
              styles.list,
              dropDownDirection === 'TOP' ? styles.above : styles.below,
              { maxHeight: itemHeight * maxItemPreview * scale },
              dropDownContainerStyle,
              hasError && styles.withError,
            ]}
          >
            <ScrollView
              ref={list}
              accessibilityRole="radiogroup"
              aria-label={label}
              nestedScrollEnabled
              keyboardShouldPersistTaps="handled"
            >
              {items.map((item) => {
                // Compares the objects, not the values, so at most one row is ticked even if two
                // items had the same value.
                const isChosen = item === chosen;
                return (
                  <TouchableOpacity
                    key={item.value}
                    accessibilityRole="radio"
                    aria-checked={isChosen}
                    accessibilityLabel={getListedLabel(item)}
                    activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
                    onLayout={({ nativeEvent }) => {
                      // The list mounts anew each time it opens, so this puts the selected row at
                      // the top again. Example: with rows 40 high, the sixth row starts at 200,
                      // and the list scrolls there, or as far as its content allows. Without
                      // animation, the member doesn't see the list move.
                      if (isChosen) {
                        list.current?.scrollTo({ y: nativeEvent.layout.y, animated: false });
                      }
                    }}
                    onPress={() => pick(item.value)}
                    {...testProperties(item.testID)}
                    style={[
                      styles.item,
                      hasDifferentLabels ? styles.wrappingItem : { minHeight: ITEM_HEIGHT * scale },
                      listItemContainerStyle,
                    ]}
                  >
                    <TextComponent style={[styles.itemText, listItemLabelStyle]}>{getListedLabel(item)}</TextComponent>
                    {isChosen && <SelectedIcon />}
                  </TouchableOpacity>
                );
              })}
            </ScrollView>
          </View>
        )}
      </View>
      <FormError field={label} error={error} expanded style={styles.error} />
    </View>
  );
}

/**
 * Multiplied by the text scale, so that larger text still fits: 72 at a scale of 1.5.
 */
const BOX_HEIGHT = 48;

/**
 * `withError` is applied after `open` and after the caller's styles, so a field with an error
 * keeps its red border while open. `overflow` clips the rows at the rounded corners of the list.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.BORDER_GREY,
    backgroundColor: Colors.WHITE,
  },
  open: { borderColor: Colors.NEVER_RED },
  withError: { borderColor: Colors.RED },
  text: { flexShrink: 1, marginRight: 8 },
  placeholder: { fontSize: 16, color: Colors.MEDIUM_GREY },
  value: { fontSize: 16, fontFamily: Fonts.REGULAR, color: Colors.TEXT.DARK_GREY },
  list: {
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.NEVER_RED,
    backgroundColor: Colors.WHITE,
    boxShadow: '0 4px 12px rgba(51, 51, 51, 0.12)',
  },
  // The list overlaps the field's border. A list below the field isn't absolute, so that the page grows with the list.
  below: { marginTop: -1 },
  above: { position: 'absolute', right: 0, bottom: '100%', left: 0, marginBottom: -1 },
  item: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 12 },
  wrappingItem: { paddingVertical: 12 },
  itemText: { flexShrink: 1, fontSize: 16, fontFamily: Fonts.REGULAR, color: Colors.TEXT.DARK_GREY },
  error: { marginBottom: 12 },
});
