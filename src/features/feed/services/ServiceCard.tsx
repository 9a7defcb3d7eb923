/*
 * Draws one service as a pressable tile of the carousel: an icon and a title in a row, with the
 * description below.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/ui/cards/FeedCard';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import type { FeedService } from './useServicesContainer';

interface ServiceCardProps {
  service: FeedService;
  /**
   * Receives the whole service, not its key, so that one handler can serve every tile and still
   * open and log the right one.
   */
  onCardPress: (service: FeedService) => void;
}

export const ServiceCard = memo(function ServiceCard({ service, onCardPress }: ServiceCardProps) {
  return (
    <Card onPress={() => onCardPress(service)} testID="feed-service-carousel-card" style={styles.card}>
      <View style={styles.heading}>
        <Icon
          aria-hidden
          icon={service.icon}
          fallbackIcon="tag"
          size={24}
          color={Colors.PRIMARY}
          testID="feed-service-carousel-icon"
        />
        <TextComponent p1 bold primary style={styles.title}>
          {service.title}
        </TextComponent>
      </View>
      <TextComponent p2 style={styles.description}>
        {service.description}
      </TextComponent>
    </Card>
  );
});

/**
 * The fixed width keeps the tiles equally wide whatever their texts. `flexShrink` on the title
 * makes a long one wrap beside the icon instead of running out of the tile.
 */
const styles = StyleSheet.create({
  card: { width: 225, marginBottom: 20, gap: 12 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flexShrink: 1 },
  description: { color: Colors.TEXT.DARK_GREY },
});
