import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { EmptyState } from '@/ui/alerts/EmptyState';
import { Colors } from '@/ui/theme/Colors';
import { CardsLoadingState } from './CardsLoadingState';

interface CardNotFoundProps {
  /** That of the screen's header, where it isn't white. */
  backgroundColor?: string;
}

/** For the screens of one card. A link may lead to one that the member no longer has, or that hasn't been loaded yet. */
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
