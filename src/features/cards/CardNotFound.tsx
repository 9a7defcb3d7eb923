import { StyleSheet, View } from 'react-native';
import { EmptyState } from '@/ui/alerts/EmptyState';
import { Colors } from '@/ui/theme/Colors';
import { MissingCards } from './MissingCards';

interface CardNotFoundProps {
  /** That of the screen's header, where it isn't white. */
  backgroundColor?: string;
}

/** For the screens of one card. A link may lead to one that the member no longer has, or that hasn't been loaded yet. */
export function CardNotFound({ backgroundColor = Colors.WHITE }: CardNotFoundProps) {
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <MissingCards>
        <EmptyState statusText="Card not found" style={{ backgroundColor }} />
      </MissingCards>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
