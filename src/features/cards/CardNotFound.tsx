import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { EmptyState } from '@/ui/alerts/EmptyState';
import { Colors } from '@/ui/theme/Colors';
import { CardsLoadingState } from './CardsLoadingState';

interface CardNotFoundProps {
  /** Must match the background of the screen's header. White by default. */
  backgroundColor?: string;
}

/** Shown if a screen's card doesn't exist or isn't loaded yet, such as after a deep link. */
export function CardNotFound({ backgroundColor = Colors.WHITE }: CardNotFoundProps) {
  const { t } = useL10n();
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <CardsLoadingState>
        <EmptyState statusText={t('card-controls-error-not-found', 'Card not found')} style={{ backgroundColor }} />
      </CardsLoadingState>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
