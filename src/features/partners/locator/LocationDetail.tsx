import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { formatUtils } from '@/library';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { useListMargin } from '@/ui/lists/useListMargin';
import { TextComponent } from '@/ui/text/TextComponent';
import { KindOfPlace } from './KindOfPlace';
import { DAYS, type Location, locationHours, tidyAddress } from './Location';

/** Nothing for a day of which nothing is known. */
function describeDay(location: Location, day: string): string | undefined {
  const { open, close } = locationHours(location, day);
  const name = formatUtils.titlecase(day);
  if (close) {
    return `${name}: ${open} to ${close}`;
  }
  return open && `${name}: Closed`;
}

export function LocationDetail({ location }: { location: Location }) {
  const paddingHorizontal = useListMargin();
  const bottomPadding = useDefaultBottomPadding();
  const isStacked = useIsLargeText();
  const { name, streetAddress, locality, region, postal } = location;
  const [monday, ...others] = DAYS.map((day) => describeDay(location, day));
  return (
    <ScrollViewWithScrollContext contentContainerStyle={[{ paddingHorizontal }, bottomPadding]}>
      <View style={[styles.heading, isStacked && styles.stacked]}>
        <KindOfPlace location={location} size={30} />
        <TextComponent h3 black shrink accessibilityRole="header">
          {name}
        </TextComponent>
      </View>
      <Section title="Address">
        <TextComponent p1 dark>
          {tidyAddress(streetAddress)}
        </TextComponent>
        <TextComponent p1 dark>
          {`${tidyAddress(locality)}, ${region} ${postal}`}
        </TextComponent>
      </Section>
      {monday && (
        <Section title="Hours">
          {[monday, ...others].map(
            (line) =>
              line && (
                <TextComponent key={line} p1 dark>
                  {line}
                </TextComponent>
              ),
          )}
        </Section>
      )}
    </ScrollViewWithScrollContext>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <TextComponent p2 bold mediumGrey accessibilityRole="header">
        {title}
      </TextComponent>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 20,
    paddingLeft: 12,
    paddingRight: 20,
  },
  stacked: { flexDirection: 'column', alignItems: 'stretch', paddingLeft: 20 },
  section: { gap: 4, paddingHorizontal: 20, paddingBottom: 20 },
});
