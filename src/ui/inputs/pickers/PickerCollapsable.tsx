import { Picker } from '@react-native-picker/picker';
import { Children, isValidElement, type ReactNode, useEffect, useState } from 'react';
import { Platform, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { useReferenceTo } from '@/library';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { TextComponent } from '@/ui/text/TextComponent';
import { sharedStyles } from '@/ui/theme/sharedStyles';
import { setInputKind } from '../inputKind';

type PickerValue = string | number;

interface PickerItemProps {
  label: string;
  value: PickerValue;
}

/** One choice of a picker. */
export const PickerItem = Picker.Item;

export interface PickerCollapsableProps {
  selectedValue?: PickerValue | null;
  /** Is given what the member picks, and the first value while the selected one isn't among the items. */
  // Written as a method, so that an owner may say which values it has.
  onValueChange?(value: PickerValue): void;
  /** Each a `PickerItem`. */
  children?: ReactNode;
  disabled?: boolean;
  error?: string | boolean;
  style?: StyleProp<ViewStyle>;
  /** Its name for a screen reader. Whoever places it draws the label. */
  label?: string;
  testID?: string;
  labelTestId?: string;
  /** Stands open on an iPhone too. */
  testAndroid?: boolean;
}

/** An owner may hold a number as a text. */
function isSameValue(one: PickerValue | null | undefined, other: PickerValue | null | undefined): boolean {
  return String(one ?? '') === String(other ?? '');
}

/** One value of a few. The wheel of an iPhone is large, so there it opens below the row that shows the value. */
export function PickerCollapsable({
  selectedValue,
  onValueChange,
  children,
  disabled = false,
  error,
  style,
  label,
  testID,
  labelTestId,
  testAndroid = false,
}: PickerCollapsableProps) {
  const isCollapsable = Platform.OS === 'ios' && !testAndroid;
  const [isExpanded, setIsExpanded] = useState(false);
  const items = Children.toArray(children).flatMap((child) =>
    isValidElement<PickerItemProps>(child) ? child.props : [],
  );
  const selectedItem = items.find(({ value }) => isSameValue(value, selectedValue));

  const pick = (value: PickerValue | undefined) => {
    // Some pickers also report what they have been told to show.
    if (value !== undefined && !isSameValue(value, selectedValue)) {
      onValueChange?.(value);
    }
  };
  const selectFirst = useReferenceTo(() => {
    if (!selectedItem) {
      pick(items[0]?.value);
    }
  });
  const values = JSON.stringify(items.map(({ value }) => value));
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new value or other items may need another selection
  useEffect(() => {
    if (!isCollapsable) {
      selectFirst.current();
    }
  }, [isCollapsable, selectedValue, values, selectFirst]);

  const height = isExpanded ? WHEEL_HEIGHT : 0;
  const drawer = useAnimatedStyle(() => ({ height: withTiming(height, { duration: 200 }) }));
  const picker =
    items.length > 0 ? (
      <Picker
        selectedValue={selectedItem?.value}
        // A browser's picker gives every value as a text.
        onValueChange={(_value, index) => {
          setIsExpanded(false);
          pick(items[index]?.value);
        }}
        enabled={!disabled}
        accessibilityLabel={label}
        itemStyle={sharedStyles.pickerItemStyle}
        style={Platform.OS === 'web' && [sharedStyles.pickerItemStyle, styles.browserPicker]}
        testID={testID}
      >
        {children}
      </Picker>
    ) : (
      <TextComponent style={sharedStyles.pickerItemStyle} />
    );
  return (
    <Animated.View style={[sharedStyles.picker, Boolean(error) && sharedStyles.borderError, style]}>
      {isCollapsable ? (
        <>
          <VTouchableOpacity
            accessibilityLabel={[label, selectedItem?.label].filter(Boolean).join(' ')}
            accessibilityState={{ expanded: isExpanded, disabled }}
            disabled={disabled}
            onPress={() => {
              selectFirst.current();
              setIsExpanded(!isExpanded);
            }}
            testID={labelTestId}
            style={[sharedStyles.formBox, styles.row]}
          >
            <TextComponent style={[sharedStyles.pickerItemStyle, styles.value]}>{selectedItem?.label}</TextComponent>
          </VTouchableOpacity>
          <Animated.View aria-hidden={!isExpanded} style={[styles.drawer, drawer]}>
            {picker}
          </Animated.View>
        </>
      ) : (
        picker
      )}
    </Animated.View>
  );
}
setInputKind(PickerCollapsable, 'picker');

const WHEEL_HEIGHT = 221;

const styles = StyleSheet.create({
  row: { borderWidth: 0, borderRadius: 0, marginTop: 2, marginBottom: 2, padding: 0, justifyContent: 'center' },
  value: { fontSize: 17, paddingLeft: 5 },
  drawer: { overflow: 'hidden' },
  // Its arrow stands at the very end of the field.
  browserPicker: {
    height: 50,
    marginRight: 12,
    paddingLeft: 12,
    borderWidth: 0,
    backgroundColor: 'transparent',
    fontSize: 16,
  },
});
