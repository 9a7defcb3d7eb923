/*
 * Shows one location in full: a heading with icon and name, the address, and a line of opening
 * hours per day. The hours go from `locationHours` through `formatOpeningHours`, which turns each
 * day into a finished line or undefined, so the rendering code only has to skip what is missing.
 * Nothing is fetched or stored here.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { type Translate, useL10n } from '@/l10n';
import { formatUtils } from '@/library';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { useListMargin } from '@/ui/lists/useListMargin';
import { TextComponent } from '@/ui/text/TextComponent';
import { DAYS, formatAddressText, type Location, locationHours } from './Location';
import { LocationTypeIcon } from './LocationTypeIcon';

/** Returns undefined if the hours on that day are unknown. */
function formatOpeningHours(location: Location, day: string, t: Translate): string | undefined {
  // There are three cases: both times, `open` alone with the value "closed", or neither. So `open`
  // without `close` can't be a time here.
  const { open, close } = locationHours(location, day);
  const name = t(`atm-branch-locator-label-${day}`, formatUtils.titlecase(day));
  if (open && close) {
    return t('atm-branch-locator-label-hours', `${name}: ${open} to ${close}`, { name, open, close });
  }
  // If `open` is undefined, the `&&` returns it unchanged, and the caller leaves out the day.
  return open && t('atm-branch-locator-label-closed', `${name}: Closed`, { name });
}

export function LocationDetail({ location }: { location: Location }) {
  const { t } = useL10n();
  const paddingHorizontal = useListMargin();
  const bottomPadding = useDefaultBottomPadding();
  const isStacked = useIsLargeText();
  const { name, streetAddress, locality, region, postal } = location;
  // Monday is split off because its line decides whether the Hours section appears. Allpoint
  // locations have empty `hours`, so `monday` is undefined and the section is left out with its
  // title.
  const [monday, ...others] = DAYS.map((day) => formatOpeningHours(location, day, t));
  // Empty address parts are filtered out before joining. Without region and postal code, the
  // template gives a single space, which `trim` empties, so no comma follows the locality.
  return (
    <ScrollViewWithScrollContext contentContainerStyle={[{ paddingHorizontal }, bottomPadding]}>
      <View style={[styles.heading, isStacked && styles.stacked]}>
        <LocationTypeIcon location={location} size={30} />
        <TextComponent h3 black shrink accessibilityRole="header">
          {name}
        </TextComponent>
      </View>
      <Section title={t('atm-branch-locator-title-address', 'Address')}>
        <TextComponent p1 dark>
          {formatAddressText(streetAddress)}
        </TextComponent>
        <TextComponent p1 dark>
          {[formatAddressText(locality), `${region} ${postal}`.trim()].filter(Boolean).join(', ')}
        </TextComponent>
      </Section>
      {monday && (
        <Section title={t('atm-branch-locator-title-hours', 'Hours')}>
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

/**
 * `stacked` is applied after `heading`, so its direction, alignment and left padding win.
 */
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
