/*
 * Lays out one section of a wizard: a round icon badge beside a heading, and below them either the
 * caller's children or a plain description.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

interface StepProps {
  iconName: string;
  headerText: string;
  /** Shown if there are no children. */
  description?: string;
  /**
   * Only null and undefined fall back to the description. A child such as `ready && <Form />` that
   * evaluates to `false` still counts, and leaves the section without a body.
   */
  children?: ReactNode;
}

/** Section of a wizard, with an icon and a heading. */
export function Step({ iconName, headerText, description, children }: StepProps) {
  return (
    <View style={styles.step}>
      <View style={styles.heading}>
        <View style={styles.badge}>
          <Icon aria-hidden icon={iconName} size={20} color={Colors.ON_SECONDARY} />
        </View>
        <TextComponent p1 bold black accessibilityRole="header" style={styles.title}>
          {headerText}
        </TextComponent>
      </View>
      {children ?? <TextComponent p1>{description}</TextComponent>}
    </View>
  );
}

/**
 * The badge is a circle because its radius, 20, is half of its width and height, so change the
 * three together.
 */
const styles = StyleSheet.create({
  step: { gap: 12, paddingVertical: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  badge: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.SECONDARY_GROUND,
  },
  title: { flexShrink: 1 },
});
