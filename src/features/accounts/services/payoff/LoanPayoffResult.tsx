/*
 * Shows a finished loan payoff as a sentence, a breakdown and a disclaimer. It neither calculates
 * nor fetches: the figures arrive as route params from `LoanCalculator`, and this code only
 * formats and translates them. The footer button goes back to the calendar, where another date
 * leads to a new result.
 */
import { StyleSheet } from 'react-native';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { formatUtils, type LoanPayoff } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { VelMark } from '@/ui/markdown';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { Breakdown } from './Breakdown';

export function LoanPayoffResult({ route }: { route: { params: LoanPayoff } }) {
  const { total, principle, interest, target } = route.params;
  const { t } = useL10n();
  const { goBack } = useNavigate();
  // Formatted once for both the sentence and the first row of the breakdown, so that the two
  // cannot differ.
  const displayTotal = formatUtils.currency(total);
  const payoffDate = formatUtils.longMonthDayYear(target);
  // The values passed to the translation already carry the bold marks, for example `**$42.00**`
  // for a total of 4200 cents. A translated sentence therefore needs only the placeholders
  // `displayTotal` and `payoffDate`, and must not put asterisks around them. The English text has
  // its marks written out.
  return (
    <FormScreen
      title={t('account-service-title-loan-payoff', 'Calculate loan payoff')}
      footer={
        <Button
          label={t('account-service-button-loan-payoff-result-back-cta', 'Choose another date')}
          onPress={goBack}
        />
      }
    >
      <VelMark
        markdown={t(
          'account-service-description-loan-payoff-result',
          `A payment of **${displayTotal}** is required to pay off this loan on **${payoffDate}**.`,
          { displayTotal: `**${displayTotal}**`, payoffDate: `**${payoffDate}**` },
        )}
        skipDecode
        styles={{ view: styles.summary, text: styles.summaryText }}
        testID="loan-result-summary"
      />
      <Breakdown
        items={[
          { label: t('account-service-label-loan-payoff-result-total', 'Total payment'), value: displayTotal },
          {
            label: t('account-service-label-loan-payoff-result-principal', 'Principal balance'),
            value: formatUtils.currency(principle),
          },
          {
            label: t('account-service-label-loan-payoff-result-interest', 'Interest'),
            value: formatUtils.currency(interest),
          },
        ]}
      />
      <TextComponent p2 mediumGrey style={styles.disclaimer}>
        {t(
          'loan-payoff-disclaimer',
          'Note: Interest accrues daily and the total payment amount may change depending on when the payment is received.',
        )}
      </TextComponent>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  summary: { marginBottom: 28 },
  summaryText: { fontSize: 16, lineHeight: 22 },
  disclaimer: { marginTop: 24 },
});
