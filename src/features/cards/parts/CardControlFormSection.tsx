/*
 * Draws one bordered box of a form, with an optional header row and any content below it. The
 * caller marks the first and the last box of a stack, which get the rounded corners and the
 * stronger outer edges. Changes of position or size are animated with the shared layout
 * configuration.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Button } from '@/ui/buttons/Button';
import { tokens } from '@/ui/design-system/tokens';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { LAYOUT_CONFIG } from '../cardLayout';

/**
 * The caller owns the loading state. While it is true the button is disabled, but its label stays
 * the same.
 */
export interface SectionAction {
  label: string;
  loading: boolean;
  onPress(): void;
}

interface CardControlFormSectionProps {
  title?: string;
  /** Button beside the title. */
  action?: SectionAction;
  /**
   * A section that stands alone needs both isFirst and isLast, otherwise one of its ends stays
   * square.
   */
  isFirst?: boolean;
  isLast?: boolean;
  children?: ReactNode;
}

/** Section of a form. Stacked sections look like one panel. */
export const CardControlFormSection = memo(function CardControlFormSection({
  title,
  action,
  isFirst = false,
  isLast = false,
  children,
}: CardControlFormSectionProps) {
  // The header is left out if there is neither title nor action. With an action alone, the empty
  // title still takes the free width and keeps the button at the right.
  return (
    <Animated.View layout={LAYOUT_CONFIG} style={[styles.box, isFirst && styles.first, isLast && styles.last]}>
      {(title || action) && (
        <View style={styles.header}>
          <TextComponent p1 bold black style={styles.title}>
            {title}
          </TextComponent>
          {action && (
            <Button
              type="plain"
              label={action.label}
              disabled={action.loading}
              onPress={action.onPress}
              textStyle={styles.actionText}
              testID="card-control-section-action-button"
            />
          )}
        </View>
      )}
      {children}
    </Animated.View>
  );
});

const { size, radius } = tokens.border;

/**
 * Two stacked boxes each add a 0.5 border where they touch, which together look like one line of
 * 1.
 */
const styles = StyleSheet.create({
  box: {
    padding: 20,
    backgroundColor: Colors.WHITE,
    borderColor: Colors.LIGHT_GREY,
    borderLeftWidth: size.s,
    borderRightWidth: size.s,
    borderTopWidth: 0.5,
    borderBottomWidth: 0.5,
    borderTopColor: Colors.BORDER_GREY,
    borderBottomColor: Colors.BORDER_GREY,
  },
  first: {
    borderTopWidth: size.s,
    borderTopColor: Colors.LIGHT_GREY,
    borderTopLeftRadius: radius.m,
    borderTopRightRadius: radius.m,
  },
  last: {
    borderBottomWidth: size.s,
    borderBottomColor: Colors.LIGHT_GREY,
    borderBottomLeftRadius: radius.m,
    borderBottomRightRadius: radius.m,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 16 },
  title: { flex: 1 },
  actionText: { fontSize: 16, color: Colors.PRIMARY },
});
