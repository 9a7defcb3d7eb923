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

export const PickerItem = Picker.Item;

export interface PickerCollapsableProps {
  selectedValue?: PickerValue | null;
  /** Called with the picked value, or with the first item's value if `selectedValue` isn't among the items. */
  // A method, so that TypeScript lets a parent accept only strings or only numbers.
  onValueChange?(value: PickerValue): void;
  /** `PickerItem` elements. */
  children?: ReactNode;
  disabled?: boolean;
  error?: string | boolean;
  style?: StyleProp<ViewStyle>;
  /** Accessibility label. The parent renders the visible label. */
  label?: string;
  testID?: string;
  labelTestId?: string;
  /** Disables collapsing on iOS, so that the picker behaves as on Android. */
  testAndroid?: boolean;
}

/** Compares the values as strings, because the parent may store a number as a string. */
function isSameValue(one: PickerValue | null | undefined, other: PickerValue | null | undefined): boolean {
  return String(one ?? '') === String(other ?? '');
}

/** Selects one of a few values. On iOS, the large picker wheel is collapsed until the member presses the value. */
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
    // Some pickers report a value even if the parent has set it, not the member.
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs after each change of the value or the items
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
        // In browsers, the picker returns every value as a string, so the index identifies the item.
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
  // Without a margin, the browser's arrow icon would touch the border.
  browserPicker: {
    height: 50,
    marginRight: 12,
    paddingLeft: 12,
    borderWidth: 0,
    backgroundColor: 'transparent',
    fontSize: 16,
  },
});
