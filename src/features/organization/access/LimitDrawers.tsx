/*
 * Provides the two drawers that list existing ACH and wire limits, and hooks that return the
 * function to open each one. The drawer contents read the limits from the store: the
 * organization's own limits come first, then one row per user. Both drawers share the rows, the
 * note and the user section, which depends on the `business_subuser_limits` feature.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useL10n } from '@/l10n';
import { type Dollars, useFeature } from '@/library';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { useDrawer } from '@/ui/drawers';
import { TextComponent } from '@/ui/text/TextComponent';
import {
  formatDollars,
  selectOrgACHLimits,
  selectOrgUsersWithACHLimits,
  selectOrgUsersWithWireLimits,
  selectOrgWireLimits,
} from './limits';

function Row({ name, amount, isTitle = false }: { name: string; amount: string; isTitle?: boolean }) {
  return (
    <View style={styles.row}>
      <TextComponent p1 black bold={isTitle} style={styles.name}>
        {name}
      </TextComponent>
      <TextComponent p1 black>
        {amount}
      </TextComponent>
    </View>
  );
}

function Title({ text }: { text: string }) {
  return (
    <TextComponent p1 bold black accessibilityRole="header" style={styles.title}>
      {text}
    </TextComponent>
  );
}

function OrgLimitNote() {
  const { t } = useL10n();
  return (
    <TextComponent p1>
      {t(
        'access-manager-description-organization-limit',
        'This is the amount your organization is allowed to send during the specified time period. The sum of individual user limits cannot exceed this amount.',
      )}
    </TextComponent>
  );
}

/**
 * Returns a function instead of a text, so that rows can be formatted inside a `map` callback,
 * where a hook must not be called. `$2,500` becomes `$2,500/day` in the default text, and the
 * amount is also passed as a parameter for translations.
 */
function useFormatDailyAmount(): (amount: Dollars) => string {
  const { t } = useL10n();
  return (dollars) => {
    const amount = formatDollars(dollars);
    return t('access-manager-label-amount-per-day', `${amount}/day`, { amount });
  };
}

/**
 * Takes its type from the ACH selector but also receives the wire list, so both selectors must
 * yield the same `user` and `amount` pairs. An empty list still shows the title and the
 * explanation.
 */
function OrgUserLimits({ usersWithLimits }: { usersWithLimits: ReturnType<typeof selectOrgUsersWithACHLimits> }) {
  const { t } = useL10n();
  const writeDailyAmount = useFormatDailyAmount();
  // Without the feature the whole section disappears, title included. The return stands after the
  // last hook, so the hook order is the same on every render.
  if (!useFeature().featureEnabled('business_subuser_limits')) {
    return null;
  }
  return (
    <>
      <Title text={t('access-manager-title-user-limits', 'Individual user limits')} />
      <TextComponent p1>
        {t(
          'access-manager-description-user-limits',
          'These are the amounts each user is allowed to send as long as the org limit allows it. Individual limits can be up to the daily organizational limit.',
        )}
      </TextComponent>
      {usersWithLimits.map(({ user, amount }) => (
        <Row
          key={user.id}
          name={`${user.firstName ?? ''} ${user.lastName ?? ''}`.trim()}
          amount={writeDailyAmount(amount)}
        />
      ))}
    </>
  );
}

function ACHLimits() {
  const { t } = useL10n();
  const orgLimits = useSelector(selectOrgACHLimits);
  // Intervals arrive as strings that count days, hence the conversion before comparing: '30' gives
  // '30 day limit', while '1' is not above 1 and gives 'Daily limit'.
  const describeInterval = (interval: string) =>
    Number(interval) > 1
      ? t('access-manager-label-limit-of-days', `${interval} day limit`, { interval })
      : t('access-manager-label-daily-limit', 'Daily limit');
  // The selector hook inside this JSX runs on every render, because no condition surrounds it.
  // Putting `OrgUserLimits` behind a condition would mean moving the hook call out first.
  return (
    <ScrollViewWithScrollContext bounces={false} contentContainerStyle={styles.page}>
      <Title text={t('access-manager-title-organization-limit', 'Organizational limit')} />
      <OrgLimitNote />
      {orgLimits.map(({ interval, amount }) => (
        <Row key={interval} name={describeInterval(interval)} amount={formatDollars(amount)} />
      ))}
      <ItemSeparator />
      <OrgUserLimits usersWithLimits={useSelector(selectOrgUsersWithACHLimits)} />
    </ScrollViewWithScrollContext>
  );
}

function DailyWireLimit({ amount }: { amount: Dollars }) {
  const { t } = useL10n();
  const writeDailyAmount = useFormatDailyAmount();
  return (
    <>
      <Row
        isTitle
        name={t('access-manager-label-daily-organization-limit', 'Daily organizational limit')}
        amount={writeDailyAmount(amount)}
      />
      <OrgLimitNote />
      <ItemSeparator />
    </>
  );
}

function WireLimits() {
  // `first` is undefined if the organization has no wire limit. The row, its note and the
  // separator are then left out together, and the drawer starts with the user limits.
  // `PermissionHeader` can open it in that state, since user limits alone are enough for its wire
  // link.
  const [first] = useSelector(selectOrgWireLimits);
  return (
    <ScrollViewWithScrollContext bounces={false} contentContainerStyle={styles.page}>
      {first && <DailyWireLimit amount={first.amount} />}
      <OrgUserLimits usersWithLimits={useSelector(selectOrgUsersWithWireLimits)} />
    </ScrollViewWithScrollContext>
  );
}

/**
 * Hands back only `open`, which `PermissionHeader` passes directly to a link as `onPress`.
 */
export function useACHLimitsDrawer() {
  const { t } = useL10n();
  const title = t('access-manager-title-ach-limits', 'ACH limits');
  return useDrawer([{ routeName: 'ACHLimitsDrawer', component: ACHLimits, title }]).open;
}

export function useWireLimitsDrawer() {
  const { t } = useL10n();
  const title = t('access-manager-title-wire-limits', 'Wire limits');
  return useDrawer([{ routeName: 'WireLimitsDrawer', component: WireLimits, title }]).open;
}

/**
 * When a name and its amount don't fit side by side, `flexWrap` moves the amount to the next line.
 * `flexShrink` keeps a name that is wider than the row inside it.
 */
const styles = StyleSheet.create({
  page: { padding: 20 },
  title: { marginBottom: 6 },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12, marginTop: 8 },
  name: { flexShrink: 1 },
});
