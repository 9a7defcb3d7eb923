import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { TextScaledIcon } from '@/ui/icon/TextScaledIcon';
import { TextComponent } from '@/ui/text/TextComponent';
import { sharedStyles, TEXT_COLOR } from '@/ui/theme/sharedStyles';
import { setInputKind } from '../inputKind';

interface ListOption {
  key: string;
  title: ReactNode;
  description?: string;
}

type Selection = Readonly<Record<string, boolean>>;

interface OneOfAll {
  multiple?: false;
  /** Key of the selected option. */
  data?: string | null;
  onChange?(key: string): void;
}

interface SomeOfAll {
  multiple: true;
  /** Contains true for the key of each selected option. */
  data?: Selection | null;
  onChange?(selection: Selection): void;
}

type MultipleSelectListProps = (OneOfAll | SomeOfAll) & {
  options: readonly ListOption[];
  selectedIconName?: string;
  unselectedIconName?: string;
  iconColor?: string;
  iconSize?: number;
  iconStyle?: StyleProp<ViewStyle>;
  /** Places the icon after the text. */
  iconRight?: boolean;
  /** Replaces the default style of a row, including `rowStyle`. */
  cardStyle?: StyleProp<ViewStyle>;
  /** Added to the default style of a row. */
  rowStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
};

/** A list of the older screens, in which one or several options can be selected. */
export function MultipleSelectList(props: MultipleSelectListProps) {
  const { options, multiple, iconRight, cardStyle, rowStyle, style } = props;
  const isSelected = (key: string) => (props.multiple ? props.data?.[key] === true : props.data === key);
  const select = (key: string) => {
    if (props.multiple) {
      props.onChange?.({ ...props.data, [key]: !isSelected(key) });
    } else {
      props.onChange?.(key);
    }
  };
  const { selectedIconName = multiple ? 'check-square' : 'solid-circle' } = props;
  const { unselectedIconName = multiple ? 'square' : 'circle' } = props;
  return (
    <View style={[styles.list, style]}>
      {options.map(({ key, title, description }) => {
        const selected = isSelected(key);
        const icon = (
          <TextScaledIcon
            icon={selected ? selectedIconName : unselectedIconName}
            color={props.iconColor ?? TEXT_COLOR}
            size={props.iconSize ?? 25}
            style={props.iconStyle}
          />
        );
        return (
          <VTouchableOpacity
            key={key}
            accessibilityState={{ selected }}
            // In browsers, a button can't have the state "selected".
            aria-current={selected ? 'true' : undefined}
            onPress={() => select(key)}
            style={cardStyle ?? [ROW, styles.row, rowStyle]}
          >
            {!iconRight && icon}
            <View style={iconRight ? styles.text : styles.textBehindIcon}>
              <TextComponent>{title}</TextComponent>
              {description && <TextComponent style={styles.description}>{description}</TextComponent>}
            </View>
            {iconRight && icon}
          </VTouchableOpacity>
        );
      })}
    </View>
  );
}
setInputKind(MultipleSelectList, 'list');

/** The shared row style without `flex`, which would make all rows equally high. */
const { flex: _share, ...ROW } = sharedStyles.row;

const styles = StyleSheet.create({
  list: { marginVertical: 10, flex: 1 },
  row: { justifyContent: 'space-between', minHeight: 44, margin: 5, padding: 7, backgroundColor: '#f8f8fc' },
  text: { flexShrink: 1, justifyContent: 'center' },
  textBehindIcon: { flex: 1, marginLeft: 16, justifyContent: 'center' },
  description: { fontSize: 12 },
});
