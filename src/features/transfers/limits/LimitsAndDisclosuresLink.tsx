/*
 * Fetches the limits for a payment form when the app is idle, combines them with the institution's
 * disclosures, and opens both in a drawer. The store supplies limits that are already known, so
 * the button can be useful before the response arrives. `content` is the single source for the
 * drawer: it goes in as initial parameters and later as an event on each change. In the other
 * direction, the page asks for another fetch with the `reload` event.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { runWhenIdle } from '@/hooks/runWhenIdle';
import { useDeferredCallback } from '@/hooks/useDeferredCallback';
import { useIsIncomplete } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { type InstitutionRecord, limits, useDeepEqualMemo, useFeature, useInstitution } from '@/library';
import type { RootState } from '@/store/reducers';
import { Button } from '@/ui/buttons/Button';
import { type DrawerScreenDescriptor, useDrawer } from '@/ui/drawers';
import { noOrphanWords } from '@/ui/text/noOrphanWords';
import {
  type LimitsAndDisclosuresParams,
  LimitsAndDisclosuresScreen,
  LimitsEvents,
} from './LimitsAndDisclosuresScreen';

type LimitGroup = keyof typeof limits.PRESET_LIMIT_TYPES;

/**
 * The `Record` type makes the compiler demand a label for each group in `PRESET_LIMIT_TYPES`.
 */
const LABELS: Record<LimitGroup, { id: string; fallback: string }> = {
  transfer: { id: 'transfer-label-disclosure-limits', fallback: 'View your transfer limits and disclosures' },
  wire: {
    id: 'transfer-label-disclosure-limits-with-wire',
    fallback: 'View your wire transfer limits and disclosures',
  },
  achPayments: { id: 'ach-details-limits-button', fallback: 'View your ACH limits and disclosures' },
};

/** Returns the institution's disclosures for a payment type. The text for instant transfers is never shown alone. */
function createDisclosures(
  institution: InstitutionRecord | null,
  group: LimitGroup,
  isInstantOffered: boolean,
): string[] {
  const { transfer_disclosure, instant_transfer_disclosure, wire_info, wire_disclosure, ach_payment_disclosure } =
    institution ?? {};
  const texts = {
    transfer: [transfer_disclosure, transfer_disclosure && isInstantOffered && instant_transfer_disclosure],
    wire: [wire_info, wire_disclosure],
    achPayments: [ach_payment_disclosure],
  };
  // Drops what is missing, empty or switched off. With a transfer text "A" and no instant
  // transfers, `['A', false]` becomes `['A']`.
  return texts[group].flatMap((text) => text || []);
}

interface LimitsAndDisclosuresLinkProps {
  limitGroup: LimitGroup;
  style?: StyleProp<ViewStyle>;
}

/**
 * Button that opens the limits and disclosures for a payment form. Hidden if there are none. If the button disappears
 * later, its space remains, so that the fields below don't move.
 */
export function LimitsAndDisclosuresLink({ limitGroup, style }: LimitsAndDisclosuresLinkProps) {
  const { t } = useL10n();
  const { isFocused } = useNavigation();
  const institution = useInstitution();
  const isInstantOffered = useFeature().featureEnabled({ and: ['fednow_send', 'mobile_transfers_redesign'] });
  const types = limits.PRESET_LIMIT_TYPES[limitGroup];
  const known = useSelector((state: RootState) => limits.selectLimitsForDisplay(state, types));
  // Tells "loaded, but without limits to show" apart from "not loaded", which look the same in
  // `known`.
  const areAllKnown = useSelector((state: RootState) => types.every((type) => limits.selectLimitType(state, type)));
  // For ACH payments, all limits are fetched, because only that response includes a business user's own limit.
  const asked = limitGroup === 'achPayments' ? undefined : types;
  const { sendAll: fetchLimits, loading, hasFailed } = limits.useFetchMultipleLimitsRequest(asked);
  const isIncomplete = useIsIncomplete({ loading, hasFailed });
  const [isAsked, setIsAsked] = useState(false);
  // The result of `runWhenIdle` becomes the cleanup of the effect.
  useEffect(
    () =>
      runWhenIdle(() => {
        fetchLimits();
        setIsAsked(true);
      }),
    [fetchLimits],
  );
  // `loading` is still false before the idle callback has run. Without `isAsked`, a form with no
  // known limits would hide its button on the first render, before anything was requested.
  const isAwaited = loading || !isAsked;

  // Takes the instant limits out, so that they are shown only where instant transfers are offered,
  // even if the store has them.
  const { fednow_send: instantLimits = [], ...otherLimits } = known;
  const displayLimits = isInstantOffered ? { ...otherLimits, fednow_send: instantLimits } : otherLimits;
  const disclosures = createDisclosures(institution, limitGroup, isInstantOffered);
  // Keeps the same object while its contents are equal. Otherwise each render would create new
  // content and send another event to the drawer.
  const content = useDeepEqualMemo({
    shortName: institution?.short_name ?? '',
    displayLimits,
    disclosures,
    isIncomplete,
  });
  const page: DrawerScreenDescriptor<LimitsAndDisclosuresParams> = {
    routeName: 'LimitsAndDisclosures',
    component: LimitsAndDisclosuresScreen,
    title: t('transfer-title-limits-and-disclosures', 'Limits and disclosures'),
    initialParams: content,
  };
  const drawer = useDrawer([page]);
  // The initial parameters cover the opening of the page; limits that arrive afterwards reach it
  // through the `content` event.
  useEffect(() => drawer.on(LimitsEvents.reload, fetchLimits), [drawer, fetchLimits]);
  useEffect(() => drawer.emit(LimitsEvents.content, content), [drawer, content]);

  const isEmpty = disclosures.length === 0 && Object.values(displayLimits).every((list) => list.length === 0);
  // With nothing to show, the button goes at once if all types are known. If not, it stays while
  // the limits are awaited, and also after a failure, because the page then offers a retry.
  const hasNothing = isEmpty && (areAllKnown || !(isAwaited || isIncomplete));
  // A tap during loading waits until the limits have arrived. By then there may turn out to be
  // nothing to show, so this is checked again before opening.
  const open = useDeferredCallback(isAwaited, () => {
    // Doesn't open the drawer over another screen that the member has opened while the limits were loading.
    if (isFocused() && !hasNothing) {
      drawer.open();
    }
  });

  const { id, fallback } = LABELS[limitGroup];
  const [height, setHeight] = useState(0);
  if (hasNothing) {
    // The height is 0 if the button was never laid out, and then no space is kept.
    return height > 0 ? <View style={[style, { height }]} /> : null;
  }
  return (
    <View style={style} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      <Button
        type="plain"
        label={noOrphanWords(t(id, fallback))}
        onPress={() => {
          logFirebaseEvent('tap_view_limits_and_disclosures');
          open();
        }}
      />
    </View>
  );
}
