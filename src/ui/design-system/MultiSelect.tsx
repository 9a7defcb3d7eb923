/*
 * Shows the chosen options as removable tags in a box that looks like a form field, with an error
 * below. It holds no selection of its own: a tag reports its id through `onRemoveOption`, and the
 * parent has to pass new `selectedOptions`. Two pressables share `onPress`. The outer one catches
 * touches on the whole box, while the inner one fills the box as its first child, so the tags lie
 * above it and keep their own touches.
 */
import { memo } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import Animated, { FadeIn, LinearTransition } from 'react-native-reanimated';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Tag } from './Tag';
import { tokens } from './tokens';
import { VDSFormError } from './VDSFormError';

interface MultiSelectProps {
  /** Labels of the selected options, by id. */
  selectedOptions: Readonly<Record<string, string>>;
  /** Placeholder, and the default `accessibilityLabel`. */
  label: string;
  /** Opens the list of options. If undefined, the selected options can still be removed. */
  onPress?: () => void;
  onRemoveOption: (id: string) => void;
  /**
   * An empty string leaves the border in its normal colour, like undefined.
   */
  error?: string;
  showCaret?: boolean;
  layoutAnimation?: React.ComponentProps<typeof Animated.View>['layout'];
  /**
   * Applies to the box, not to the view around it. The border colour for errors comes later in the
   * array and wins.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * Used for the placeholder and for the labels of the tags.
   */
  labelStyle?: StyleProp<TextStyle>;
  errorTextStyle?: StyleProp<TextStyle>;
  testID?: string;
  accessibilityHint?: string;
  accessibilityLabel?: string;
}

interface SelectedTagProps {
  id: string;
  label: string;
  labelStyle?: StyleProp<TextStyle>;
  onRemoveOption: (id: string) => void;
}

/**
 * Binds the id to the tag, whose dismissal doesn't say which option it belongs to. A new tag waits
 * 150 ms before it fades in, and `maxWidth` keeps a long label within the box.
 */
function SelectedTag({ id, label, labelStyle, onRemoveOption }: SelectedTagProps) {
  return (
    <Animated.View entering={FadeIn.delay(150)} style={styles.tag}>
      <Tag
        kind="dismissible"
        label={label}
        labelStyle={labelStyle}
        testID="multiselect-tag"
        onDismiss={() => onRemoveOption(id)}
      />
    </Animated.View>
  );
}

/** Field with the selected options as tags. The options are selected in another component. */
export const MultiSelect = memo(function MultiSelect({
  selectedOptions,
  label,
  onPress,
  onRemoveOption,
  error,
  showCaret = false,
  layoutAnimation = LinearTransition,
  style,
  labelStyle,
  errorTextStyle,
  testID,
  accessibilityHint,
  accessibilityLabel = label,
}: MultiSelectProps) {
  // Objects list integer-like keys first, in ascending order, and other keys as they were
  // inserted. With the ids "10" and "2", the tag of "2" comes first, even if "10" was selected
  // earlier.
  const options = Object.entries(selectedOptions);
  return (
    <View>
      {/* For touches only. Screen readers and keyboards use the nested button, which doesn't contain the tags. */}
      <Pressable accessible={false} focusable={false} disabled={!onPress} onPress={onPress}>
        <Animated.View
          layout={layoutAnimation}
          testID={testID}
          style={[styles.box, style, error ? styles.boxWithError : undefined]}
        >
          <Pressable
            accessible
            accessibilityRole="combobox"
            accessibilityLabel={accessibilityLabel}
            accessibilityHint={accessibilityHint}
            aria-expanded={false}
            accessibilityValue={{ text: options.map(([, name]) => name).join(', ') }}
            disabled={!onPress}
            onPress={onPress}
            style={StyleSheet.absoluteFill}
          />
          <View style={styles.values}>
            {options.length === 0 && (
              <View style={styles.line}>
                <TextComponent style={[styles.placeholder, labelStyle]}>{label}</TextComponent>
              </View>
            )}
            {options.map(([id, name]) => (
              <SelectedTag key={id} id={id} label={name} labelStyle={labelStyle} onRemoveOption={onRemoveOption} />
            ))}
          </View>
          {showCaret && (
            <View style={[styles.line, styles.caret]}>
              <Icon icon="chevron-down" size={24} color={tokens.color.velto.grey} />
            </View>
          )}
        </Animated.View>
      </Pressable>
      <VDSFormError error={error} errorTextStyle={errorTextStyle} expanded />
    </View>
  );
});

/**
 * The placeholder and the caret share `line`, so both are centred in a row of 36. `flex-start`
 * keeps the caret in the first row when the tags wrap and the box grows. With the padding of 8 and
 * the border of 1 on both sides, that row makes an empty box at least 54 high.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    padding: 8,
    minHeight: 48,
    borderWidth: 1,
    borderColor: tokens.color.velto.lightGrey,
    borderRadius: 4,
    backgroundColor: tokens.color.velto.white,
  },
  boxWithError: { borderColor: tokens.color.system.errorDark },
  values: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
  tag: { maxWidth: '100%', paddingTop: 4, paddingBottom: 4, paddingRight: 4 },
  line: { minHeight: 36, justifyContent: 'center' },
  // Aligns the placeholder with the text of other fields.
  placeholder: { paddingLeft: 4, fontSize: tokens.font.size.m, color: tokens.font.color.secondary },
  caret: { paddingLeft: 12, alignSelf: 'flex-start' },
});
