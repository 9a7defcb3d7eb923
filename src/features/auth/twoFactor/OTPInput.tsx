/*
 * Collects a one-time code as one string and reports it when its last digit arrives. Typing, a
 * long-press paste and a prefilled default all end in the same state, and one effect watches that
 * state, so a single place closes the field and calls the parent. The cells only draw the string:
 * they show its characters, mark the next free position, and let a press cut the string back to
 * theirs.
 */
import { Fragment, useEffect, useState } from 'react';
import { Pressable, StyleSheet, TextInput, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useClearSecretsAfterBackground } from '@/hooks/session/useClearSecretsAfterBackground';
import { useReferenceTo } from '@/library';
import { readClipboard } from '@/platform/clipboard';
import { withoutOutline } from '@/ui/inputs/fieldStyles';
import { parseVerificationCode } from '@/ui/inputs/masks';
import { useTextScale } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { useAutoFocus } from './useAutoFocus';

export const CELL_COUNT = 6;
const CELLS = Array.from({ length: CELL_COUNT }, (_, index) => index);

/**
 * Three digits, since 6 / 2 is 3. CELL_COUNT has to stay even, or the repeat count becomes a
 * fraction.
 */
const HALF = `\\d{${CELL_COUNT / 2}}`;

/**
 * Six digits, with an optional space or dash in the middle. Members often copy the whole message, in which a date such
 * as 01-02-27 must not match.
 */
const CODE = new RegExp(`(?<!\\d)\\d{${CELL_COUNT}}(?!\\d)|(?<!\\d[\\s-]?)${HALF}[\\s-]${HALF}(?![\\s-]?\\d)`);

interface OTPInputProps {
  /** Accessibility label of the field. */
  label: string;
  /**
   * Called again if the code is shortened and then completed once more, so the same code can
   * arrive twice.
   */
  onLastDigit(code: string): void;
  testID?: string;
  autoFocusDelay?: number;
  /**
   * Read on the first render only. A complete default is reported right after mounting, without a
   * key press.
   */
  defaultValue?: string;
}

/** An invisible text field below six cells. The single field lets the system fill in a received code. */
export function OTPInput({
  label,
  onLastDigit,
  testID = 'otp-input',
  autoFocusDelay = 0,
  defaultValue = '',
}: OTPInputProps) {
  const [value, setValue] = useState(defaultValue);
  useClearSecretsAfterBackground(() => setValue(''));
  const [isFocused, setIsFocused] = useState(false);
  const input = useAutoFocus(autoFocusDelay);
  // Keeps onLastDigit itself out of the effect's dependencies. As a dependency, a new function
  // from a parent's render would submit the same code again.
  const report = useReferenceTo(onLastDigit);
  const height = 48 * useTextScale();

  useEffect(() => {
    if (value.length === CELL_COUNT) {
      input.current?.blur();
      report.current(value);
    }
  }, [value, report, input]);

  // Pressing index 2 of 123456 leaves 12, and the cursor moves to that cell. Pressing past the end
  // of 12 removes nothing, because slice stops at the end.
  const startFrom = (index: number) => {
    setValue(value.slice(0, index));
    input.current?.focus();
  };
  /** Replaces the text field's own paste menu, which the cells cover. */
  const paste = async () => {
    // exec returns null without a match, and then the value stays as it is. A seven-digit number
    // has no match, while 123-456 matches with its dash.
    const [code] = CODE.exec(await readClipboard()) ?? [];
    if (code) {
      setValue(parseVerificationCode(code));
    }
  };

  return (
    <View>
      <TextInput
        ref={input}
        accessibilityLabel={label}
        value={value}
        onChangeText={(text) => setValue(parseVerificationCode(text).slice(0, CELL_COUNT))}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        caretHidden
        testID={testID}
        style={styles.field}
      />
      <View aria-hidden style={styles.cells}>
        {CELLS.map((index) => {
          // With 12 entered, the cursor is at index 2. A complete code has length 6, which no
          // index reaches, so no cell is current.
          const isCurrent = isFocused && index === value.length;
          return (
            <Fragment key={index}>
              {index === CELL_COUNT / 2 && <View style={styles.separator} />}
              <Pressable
                accessible={false}
                focusable={false}
                onPress={() => startFrom(index)}
                onLongPress={paste}
                style={[styles.cell, { height }, isCurrent && styles.currentCell]}
              >
                {isCurrent ? (
                  <Animated.View style={CURSOR} />
                ) : (
                  <TextComponent h3 black>
                    {value[index]}
                  </TextComponent>
                )}
              </Pressable>
            </Fragment>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { position: 'absolute', width: '100%', height: '100%', color: 'transparent', ...withoutOutline },
  cells: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  cell: {
    width: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.MEDIUM_GREY,
    backgroundColor: Colors.WHITE,
  },
  currentCell: { borderColor: Colors.NEVER_RED },
  separator: { width: 8, height: 1, backgroundColor: Colors.MEDIUM_GREY },
});

const CURSOR = {
  width: 2,
  height: 24,
  backgroundColor: Colors.PRIMARY,
  animationName: { '0%': { opacity: 1 }, '50%': { opacity: 1 }, '51%': { opacity: 0 }, '100%': { opacity: 0 } },
  animationDuration: 1000,
  animationIterationCount: 'infinite',
} as const;
