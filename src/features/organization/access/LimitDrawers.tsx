import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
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

const ORG_LIMIT_NOTE =
  'This is the amount your organization is allowed to send during the specified time period. The sum of individual user limits cannot exceed this amount.';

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

function OrgUserLimits({ usersWithLimits }: { usersWithLimits: ReturnType<typeof selectOrgUsersWithACHLimits> }) {
  if (!useFeature().featureEnabled('business_subuser_limits')) {
    return null;
  }
  return (
    <>
      <Title text="Individual user limits" />
      <TextComponent p1>
        These are the amounts each user is allowed to send as long as the org limit allows it. Individual limits can be
        up to the daily organizational limit.
      </TextComponent>
      {usersWithLimits.map(({ user, limits }) => (
        <Row key={user.id} name={`${user.firstName ?? ''} ${user.lastName ?? ''}`.trim()} amount={limits} />
      ))}
    </>
  );
}

const describeInterval = (interval: string) => (Number(interval) > 1 ? `${interval} day limit` : 'Daily limit');

function ACHLimits() {
  const orgLimits = useSelector(selectOrgACHLimits);
  return (
    <ScrollViewWithScrollContext bounces={false} contentContainerStyle={styles.page}>
      <Title text="Organizational limit" />
      <TextComponent p1>{ORG_LIMIT_NOTE}</TextComponent>
      {orgLimits.map(({ interval, amount }) => (
        <Row key={interval} name={describeInterval(interval)} amount={formatDollars(amount)} />
      ))}
      <ItemSeparator />
      <OrgUserLimits usersWithLimits={useSelector(selectOrgUsersWithACHLimits)} />
    </ScrollViewWithScrollContext>
  );
}

function DailyWireLimit({ amount }: { amount: Dollars }) {
  return (
    <>
      <Row isTitle name="Daily organizational limit" amount={`${formatDollars(amount)}/day`} />
      <TextComponent p1>{ORG_LIMIT_NOTE}</TextComponent>
      <ItemSeparator />
    </>
  );
}

function WireLimits() {
  const [first] = useSelector(selectOrgWireLimits);
  return (
    <ScrollViewWithScrollContext bounces={false} contentContainerStyle={styles.page}>
      {first && <DailyWireLimit amount={first.amount} />}
      <OrgUserLimits usersWithLimits={useSelector(selectOrgUsersWithWireLimits)} />
    </ScrollViewWithScrollContext>
  );
}

/** What the organisation and each of its people may send to other banks. */
export function useACHLimitsDrawer() {
  return useDrawer([{ routeName: 'ACHLimitsDrawer', component: ACHLimits, title: 'ACH limits' }]).open;
}

export function useWireLimitsDrawer() {
  return useDrawer([{ routeName: 'WireLimitsDrawer', component: WireLimits, title: 'Wire limits' }]).open;
}

const styles = StyleSheet.create({
  page: { padding: 20 },
  title: { marginBottom: 6 },
  row: { flexDirection: 'row', justifyContent: 'space-between', columnGap: 12, marginTop: 8 },
  name: { flexShrink: 1 },
});
