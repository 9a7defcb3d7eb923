/*
 * Shows one submitted bill: its figures at the top and, below them, what the current stage means
 * for the member. The bill arrives in the route parameters. Outcome asks getStageGroup for the
 * kind of stage and picks a matching panel, or the form for answering a question from Billshark.
 * Stages that the app doesn't know still get a panel, but are reported as errors too.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useL10n } from '@/l10n';
import { formatUtils } from '@/library';
import { captureException } from '@/platform/captureException';
import type { BillsharkBill } from '@/store/older/records';
import { DetailRow } from '@/ui/money/DetailRow';
import { TimeValue } from '@/ui/money/TimeValue';
import { FormScreen } from '@/ui/screens/FormScreen';
import { kebabify } from '@/ui/text/kebabify';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { PartnerBadge } from '../wizards/PartnerBadge';
import { getNegotiationStart, getStageGroup, getStageLabel } from './billStage';
import { MissingInformationForm } from './MissingInformationForm';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    BillsharkStatusDetail: { billsharkBill: BillsharkBill };
  }
}

export function BillsharkStatusDetailScreen({ route }: ScreenProps<'BillsharkStatusDetail'>) {
  const { t } = useL10n();
  // The whole bill travels in the route parameters and isn't read from the store, so this screen
  // keeps showing the record it was opened with, even if the list is fetched again meanwhile.
  const { billsharkBill: bill } = route.params;
  return (
    <FormScreen title={bill.provider_name} keyboardShouldPersistTaps="handled">
      <View style={styles.figures}>
        <DetailRow
          pad={false}
          label={t('billshark-label-original-amount', 'Original Amount')}
          value={formatUtils.currency(bill.original_bill_amount)}
        />
        <DetailRow
          label={t('billshark-label-start', 'Submitted')}
          value={<TimeValue time={getNegotiationStart(bill)} />}
        />
        <DetailRow
          label={t('billshark-label-updated', 'Last updated')}
          value={<TimeValue time={bill.modified_date_time} />}
        />
        <DetailRow label={t('billshark-label-status', 'Status')} value={getStageLabel(bill.stage, t)} />
      </View>
      <Outcome bill={bill} />
    </FormScreen>
  );
}

/**
 * Chooses what to tell the member by the group of the stage rather than the stage itself, since
 * several stages share one message.
 */
function Outcome({ bill }: { bill: BillsharkBill }) {
  const { t } = useL10n();
  const { stage, provider_name, total_savings, total_monthly_savings } = bill;
  const told = getStageGroup(bill);
  // Only some of the groups carry this flag, so TypeScript needs the check with "in" before the
  // property can be read.
  const isUnhandled = 'isUnhandled' in told && told.isUnhandled;
  // Reporting is a side effect and therefore kept out of rendering. With these dependencies
  // another render of the same stage sends no second report. "On Hold", for example, is known and
  // sends none, while "new" in lower case sends one and still shows the negotiation as in
  // progress.
  useEffect(() => {
    if (isUnhandled) {
      const error = `Billshark put the bill in the '${stage}' state which we do not handle`;
      captureException('billsharkNotImplemented', { extra: { logger: 'billshark', error } });
    }
  }, [isUnhandled, stage]);

  switch (told.kind) {
    case 'question':
      return <MissingInformationForm bill={bill} />;
    case 'success': {
      // Both amounts are formatted before translation, because the texts take them as finished
      // strings: once within the English default and once as a parameter for t.
      const total = formatUtils.currency(total_savings);
      const monthly = formatUtils.currency(total_monthly_savings);
      return (
        <Panel
          title={t('billshark-title-success', `We Saved You a Total of ${total}!`, { total })}
          text={t(
            'billshark-description-success',
            `Your next bill from ${provider_name} will have the monthly savings of ${monthly} applied.`,
            { providerName: provider_name, monthly },
          )}
        />
      );
    }
    case 'unsuccessful': {
      // The translation key is derived from the stage, with the reason of the group as the English
      // text. The result lands in the middle of a sentence after "because", so each reason has to
      // be a clause without a capital or a full stop.
      const reason = t(`billshark-reason-${kebabify(stage)}`, told.reason);
      return (
        <Panel
          title={t('billshark-title-unsuccessful', 'Negotiation Unsuccessful')}
          text={t(
            'billshark-description-unsuccessful',
            `Unfortunately, Billshark was not able to reduce your bill because ${reason}. The good news is that you will not be charged anything. We encourage you to submit another bill!`,
            { reason },
          )}
        />
      );
    }
    case 'underWay':
      return (
        <Panel
          title={t('billshark-title-under-way', 'Negotiation In Progress')}
          text={t(
            'billshark-description-under-way',
            "The bill negotiating experts are working hard to get you the best deal. We'll keep you updated right here with the latest info.",
          )}
        />
      );
  }
}

/**
 * Shared layout for the outcomes that only inform. The question has its own form instead, as it
 * needs an input and a button.
 */
function Panel({ title, text }: { title: string; text: string }) {
  return (
    <View style={styles.panel}>
      <PartnerBadge icon="receipt" />
      <TextComponent h3 black centered accessibilityRole="header">
        {title}
      </TextComponent>
      <TextComponent p1 centered>
        {text}
      </TextComponent>
    </View>
  );
}

const styles = StyleSheet.create({
  figures: { padding: 20, borderRadius: 12, backgroundColor: Colors.PRIMARY_5 },
  panel: { gap: 12, marginTop: 12 },
});
