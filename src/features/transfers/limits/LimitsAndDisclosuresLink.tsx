import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { useDeferredCallback } from '@/hooks/useDeferredCallback';
import { useIsIncomplete } from '@/hooks/useOutcome';
import { whenIdle } from '@/hooks/whenIdle';
import { useL10n } from '@/l10n';
import { type InstitutionRecord, limits, useFeature, useInstitution } from '@/library';
import type { RootState } from '@/store/reducers';
import { Button } from '@/ui/buttons/Button';
import { type DrawerScreenDescriptor, useDrawer } from '@/ui/drawers';
import { ErrorBanner } from '@/ui/lists/ErrorBanner';
import { noOrphanWords } from '@/ui/text/noOrphanWords';
import { type LimitsAndDisclosuresParams, LimitsAndDisclosuresScreen } from './LimitsAndDisclosuresScreen';

type LimitGroup = keyof typeof limits.PRESET_LIMIT_TYPES;

const LABELS: Record<LimitGroup, { id: string; fallback: string }> = {
  transfer: { id: 'transfer-label-disclosure-limits', fallback: 'View your transfer limits and disclosures' },
  wire: {
    id: 'transfer-label-disclosure-limits-with-wire',
    fallback: 'View your wire transfer limits and disclosures',
  },
  achPayments: { id: 'ach-details-limits-button', fallback: 'View your ACH limits and disclosures' },
};

/** What the institution says of such payments. What it says of instant transfers never stands alone. */
function listDisclosures(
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
  return texts[group].flatMap((text) => text || []);
}

interface LimitsAndDisclosuresLinkProps {
  limitGroup: LimitGroup;
  style?: StyleProp<ViewStyle>;
}

/** Leads from a form to what may be moved with it. Nothing where there is nothing to tell. */
export function LimitsAndDisclosuresLink({ limitGroup, style }: LimitsAndDisclosuresLinkProps) {
  const { t } = useL10n();
  const { isFocused } = useNavigation();
  const institution = useInstitution();
  const isInstantOffered = useFeature().featureEnabled({ and: ['fednow_send', 'mobile_transfers_redesign'] });
  const types = limits.PRESET_LIMIT_TYPES[limitGroup];
  const known = useSelector((state: RootState) => limits.selectLimitsForDisplay(state, types));
  const { sendAll: fetchLimits, loading, hasFailed } = limits.useFetchMultipleLimitsRequest(types);
  const isIncomplete = useIsIncomplete({ loading, hasFailed });
  const [isAsked, setIsAsked] = useState(false);
  useEffect(
    () =>
      whenIdle(() => {
        fetchLimits();
        setIsAsked(true);
      }),
    [fetchLimits],
  );

  const { fednow_send: instantLimits = [], ...otherLimits } = known;
  const displayLimits = isInstantOffered ? { ...otherLimits, fednow_send: instantLimits } : otherLimits;
  const disclosures = listDisclosures(institution, limitGroup, isInstantOffered);
  const page: DrawerScreenDescriptor<LimitsAndDisclosuresParams> = {
    routeName: 'LimitsAndDisclosures',
    component: LimitsAndDisclosuresScreen,
    title: t('transfer-title-limits-and-disclosures', 'Limits and disclosures'),
    initialParams: { shortName: institution?.short_name ?? '', displayLimits, disclosures },
  };
  const drawer = useDrawer([page]);
  const open = useDeferredCallback(loading || !isAsked, () => {
    // Whoever has opened something else meanwhile isn't covered by it.
    if (isFocused()) {
      drawer.open();
    }
  });

  if (disclosures.length === 0 && Object.values(displayLimits).every((list) => list.length === 0)) {
    return (
      <ErrorBanner
        visible={hasFailed}
        message={t('transfer-error-limits', 'We cannot load your limits. Please tap to try again.')}
        reload={fetchLimits}
      />
    );
  }
  const { id, fallback } = LABELS[limitGroup];
  return (
    <>
      <Button
        type="plain"
        label={noOrphanWords(t(id, fallback))}
        style={style}
        onPress={() => {
          logFirebaseEvent('tap_view_limits_and_disclosures');
          open();
        }}
      />
      {isIncomplete && (
        <View style={styles.failure}>
          <ErrorBanner
            visible
            message={t('transfer-error-some-limits', 'We cannot load all of your limits. Please tap to try again.')}
            reload={fetchLimits}
          />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({ failure: { marginTop: 12 } });
