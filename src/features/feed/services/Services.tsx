/*
 * Shows the institution's enabled services as a row of tiles that scrolls sideways. The container
 * hook supplies the services and handles presses and scrolling. It gets scroll events from the
 * list here and answers with `jumpBackVisible`, which puts a button over the right end of the row.
 * That button scrolls back through the ref that is attached here.
 */
import { memo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { Icon } from '@/ui/icon/Icon';
import { testProperties } from '@/ui/testProperties';
import { Colors } from '@/ui/theme/Colors';
import { ServiceCard } from './ServiceCard';
import { useServicesContainer } from './useServicesContainer';

export const Services = memo(function Services() {
  const { t } = useL10n();
  const { services, navigate, onScroll, scrollView, jumpToFront, jumpBackVisible } = useServicesContainer();
  // Without services the feed gets no empty strip. The return has to stay below the hooks, which
  // must run in every render.
  if (services.length === 0) {
    return null;
  }
  return (
    <View {...testProperties('feed-services-carousel')} style={styles.carousel}>
      <ScrollView
        ref={scrollView}
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={48}
        onScroll={onScroll}
        {...testProperties('feed-services-scroll-view')}
        contentContainerStyle={styles.content}
      >
        {services.map((service) => (
          <ServiceCard key={service.key} service={service} onCardPress={navigate} />
        ))}
      </ScrollView>
      {jumpBackVisible && (
        <View style={styles.overlay}>
          <Icon
            icon="rotate-ccw"
            size={18}
            color={Colors.ON_PRIMARY}
            accessibilityLabel={t('feed-services-label-jump-back', 'Back to the first service')}
            onPress={jumpToFront}
            {...testProperties('feed-service-carousel-jump-back')}
            style={styles.jumpBack}
          />
        </View>
      )}
    </View>
  );
});

/**
 * Has to equal the feed's own horizontal padding. The negative margin cancels that padding, and
 * the content's padding then puts the first tile back 20 points from the edge, while tiles can
 * still scroll up to the edge.
 */
const PADDING = 20;

const styles = StyleSheet.create({
  // The carousel extends to the edges of the screen, beyond the feed's padding.
  carousel: { marginHorizontal: -PADDING },
  content: { paddingHorizontal: PADDING, paddingTop: 4, gap: 12 },
  overlay: {
    position: 'absolute',
    top: 0,
    right: PADDING,
    bottom: PADDING,
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  jumpBack: { padding: 13, borderRadius: 100, backgroundColor: Colors.PRIMARY_GROUND },
});
