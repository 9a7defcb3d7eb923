/*
 * Fills the available space with a centered message for when there is nothing to list. The title,
 * subtitle and pictures appear only if they are passed, but the status text is always there, with
 * a translated default.
 */
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useL10n } from '@/l10n';
import { TextComponent } from '@/ui/text/TextComponent';

interface EmptyStateProps {
  titleText?: string;
  subTitleText?: string;
  /**
   * Only `undefined` or `null` selects the default text. An empty string is kept, which leaves the
   * line blank.
   */
  statusText?: string;
  /**
   * Doesn't exclude `icon` or `child`: whichever of the three are passed appear below each other,
   * in this order.
   */
  imageSource?: ImageSourcePropType;
  icon?: ReactNode;
  child?: ReactNode;
  /**
   * Applied after the panel's own styles, so it can replace the background or the padding.
   */
  style?: StyleProp<ViewStyle>;
}

export function EmptyState({ titleText, subTitleText, statusText, imageSource, icon, child, style }: EmptyStateProps) {
  const { t } = useL10n();
  return (
    <View style={[styles.panel, style]}>
      {titleText && (
        <TextComponent h2 centered style={styles.title}>
          {titleText}
        </TextComponent>
      )}
      {subTitleText && (
        <TextComponent bold centered style={styles.subTitle}>
          {subTitleText}
        </TextComponent>
      )}
      {imageSource && <Image source={imageSource} />}
      {icon}
      {child}
      <TextComponent centered style={styles.status}>
        {statusText ?? t('empty-state-description', 'We were not able to find any data')}
      </TextComponent>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 20, backgroundColor: '#f8f8fc' },
  title: { marginTop: 20, marginBottom: 30 },
  subTitle: { marginTop: 20, marginBottom: 10 },
  status: { marginTop: 10, marginBottom: 20 },
});
