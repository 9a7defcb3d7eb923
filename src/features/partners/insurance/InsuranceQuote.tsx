/*
 * Shows an insurance quote and lets the member adjust its amounts and start date before paying.
 * `useUpdateQuote` holds the pending changes: each picker and the calendar report to
 * `changeQuote`, and show the pending value if there is one, or else the quote's own. The price is
 * always read from `quote`, so it moves only when a new quote arrives. Paying goes through
 * `confirmPrice` first, and the payment form opens only if that succeeds.
 */
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useL10n } from '@/l10n';
import { cents, formatUtils, formatZipCode } from '@/library';
import type { CoverChoice, InsuranceQuote as Quote } from '@/store/older/records';
import type { InsuranceApplicant } from '@/store/thunks/writes';
import { Button } from '@/ui/buttons/Button';
import { MonthCalendar } from '@/ui/drawers';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { FormScreen } from '@/ui/screens/FormScreen';
import { Subheading } from '@/ui/screens/Subheading';
import { kebabify } from '@/ui/text/kebabify';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Notice } from '../wizards/Notice';
import { PartnerBadge } from '../wizards/PartnerBadge';
import { useOpenPartnerPage } from '../wizards/useOpenPartnerPage';
import { CoverPicker } from './CoverPicker';
import { toDay, toTimestamp } from './quoteDays';
import { useUpdateQuote } from './useUpdateQuote';

interface InsuranceQuoteProps {
  quote: Quote;
  /**
   * Display only. An empty second address line is filtered out, so it leaves no blank line.
   */
  address: InsuranceApplicant['address'];
  /** Opens the payment form. */
  transitionTo(): void;
}

/**
 * The keys do several jobs: they name the fields passed to `changeQuote`, serve as test IDs and
 * form the translation keys. The texts here are the English defaults.
 */
const TEXTS = {
  base_deductible: {
    label: 'Deductible',
    help: 'A deductible is your participation in any damage or loss. For instance, if you open a policy with a $250 deductible and someone steals your $1,000 laptop, you will receive $750 ($1,000 minus the deductible). A higher deductible usually lowers the amount you have to pay each month.',
  },
  personal_property: {
    label: 'Personal property',
    help: 'The total value of the stuff you own, such as electronics, clothing, furniture, etc.',
  },
  personal_liability: {
    label: 'Personal liability',
    help: 'The max coverage for legal expenses & medical costs if someone gets hurt on your property.',
  },
  loss_of_use: {
    label: 'Loss of use',
    help: 'The max coverage for living expenses (such as a hotel) if your home becomes unlivable.',
  },
  medical_payments_to_others: {
    label: 'Medical to others',
    help: 'The max coverage for medical expenses if your guest or neighbor is injured on your property.',
  },
  dwelling_limit: {
    label: 'Reconstruction',
    help: 'The max covered reconstruction costs if your home were destroyed. This does not include belongings, which are covered elsewhere.',
  },
};

/** On narrower screens, the calendar extends into the margins, so that its days are wide enough to tap. */
const ROOMY_WIDTH = 360;

/** Quote with its price, which is updated after each change. */
export function InsuranceQuote({ quote, address, transitionTo }: InsuranceQuoteProps) {
  const { t } = useL10n();
  // The sample policy opens with `https:` even if the quote gives its address with `http:`.
  // Without an address, `openPage` receives undefined.
  const openPage = useOpenPartnerPage();
  const isLarge = useIsLargeText();
  // With large text, two pickers side by side would be too narrow, so the rows become columns.
  const row = [styles.row, isLarge && styles.stacked];
  // `flex: 1` shares the width of a row equally. In a column it would act on the height instead,
  // so it is left out there.
  const half = isLarge ? undefined : styles.half;
  // A 320 wide screen counts as narrow, and one of exactly 360 doesn't.
  const isNarrow = useWindowDimensions().width < ROOMY_WIDTH;
  const { change, loading, error, changeQuote, confirmPrice } = useUpdateQuote(quote);
  const { base_deductible, effective_date, coverages } = quote;
  // Comes from the quote and not from `change`, so a pending choice never appears with a price
  // calculated in the app.
  const price = formatUtils.currency(quote.monthly_premium_in_cents);
  // A pending date is in seconds and `toDay` takes milliseconds, hence the factor: 1700000000
  // becomes 1700000000000. The quote's own date is passed on unchanged.
  const startDay = change.effective_date ? toDay(change.effective_date * 1000) : toDay(effective_date.current_value);

  // Waits for the confirmation, and stays on this page if it doesn't return true.
  const pay = async () => {
    if (await confirmPrice()) {
      transitionTo();
    }
  };
  // Shows the pending amount over the quoted one, but passes the quoted one along with each
  // change. If the quote says 250 and 500 is pending, the picker shows 500, and choosing 1000
  // calls `changeQuote(field, 1000, 250)`. The `??` keeps a pending amount of 0. Pickers are
  // disabled while loading, so no other amount can be chosen during an update.
  const renderPicker = (field: keyof typeof TEXTS, cover: CoverChoice, style?: ViewStyle) => (
    <CoverPicker
      label={t(`insurance-label-${kebabify(field)}`, TEXTS[field].label)}
      help={t(`insurance-help-${kebabify(field)}`, TEXTS[field].help)}
      cover={{ ...cover, value: cents(change[field] ?? cover.value) }}
      disabled={loading}
      onChange={(value) => changeQuote(field, value, cover.value)}
      style={style}
      testID={field}
    />
  );
  // While loading, dots replace the price in both the circle and the button's spinner state, so an
  // outdated amount doesn't look final. The picker for reconstruction appears only if the quote
  // includes `dwelling_limit`.
  return (
    <FormScreen
      footer={
        <Button
          label={t('insurance-button-pay', `Pay ${price} a Month`, { price })}
          loading={loading}
          centeredSpinner
          onPress={pay}
        />
      }
    >
      <PartnerBadge icon="umbrella" />
      <TextComponent h3 black centered accessibilityRole="header">
        {t('insurance-title-quote', `${formatUtils.capitalizeFirstLetter(quote.type)} Insurance Quote`, {
          type: quote.type,
        })}
      </TextComponent>
      <View aria-live="polite" style={styles.price}>
        {loading ? (
          <BouncingDots size={45} color={Colors.ON_SECONDARY} />
        ) : (
          <>
            <TextComponent h2 style={styles.priceText}>
              {price}
            </TextComponent>
            <TextComponent p2 style={styles.priceText}>
              {t('insurance-label-per-month', 'Per Month')}
            </TextComponent>
          </>
        )}
      </View>
      <TextComponent p1 centered>
        {[
          address.streetAddress,
          address.streetAddress2,
          `${address.city}, ${address.regionCode} ${formatZipCode(address.postalCode)}`,
        ]
          .filter(Boolean)
          .join('\n')}
      </TextComponent>
      <View style={styles.choices}>
        {renderPicker('base_deductible', base_deductible)}
        <TextComponent label>{t('insurance-label-effective-date', 'Effective Date')}</TextComponent>
        <View style={[styles.calendar, isNarrow && styles.wide]}>
          <MonthCalendar
            date={startDay}
            minDate={toDay(effective_date.min_value)}
            maxDate={toDay(effective_date.max_value)}
            onSelect={(day) => changeQuote('effective_date', toTimestamp(day), toTimestamp(startDay))}
          />
        </View>
        <Subheading text={t('insurance-title-coverage', 'What is Covered?')} />
        <View style={row}>
          {renderPicker('personal_property', coverages.personal_property, half)}
          {renderPicker('personal_liability', coverages.personal_liability, half)}
        </View>
        <View style={row}>
          {renderPicker('loss_of_use', coverages.loss_of_use, half)}
          {renderPicker('medical_payments_to_others', coverages.medical_payments_to_others, half)}
        </View>
        {coverages.dwelling_limit && renderPicker('dwelling_limit', coverages.dwelling_limit)}
      </View>
      {error && <Notice isError text={error} />}
      <Button
        type="plain"
        label={t('insurance-button-sample-policy', 'View Sample Policy')}
        onPress={() =>
          openPage(
            quote.sample_policy_url?.replace(/^http:/i, 'https:'),
            t('insurance-title-sample-policy', 'Policy'),
            t('insurance-label-sample-policy', 'sample policy'),
          )
        }
        style={styles.sample}
      />
    </FormScreen>
  );
}

/**
 * The radius of 1000 is far more than half of the price's height, which makes its 140 by 140 box a
 * circle. The negative margin of `wide` gives the calendar 20 more on each side, 40 in total.
 * `overflow` clips the days to the calendar's rounded border.
 */
const styles = StyleSheet.create({
  price: {
    minWidth: 140,
    minHeight: 140,
    marginVertical: 16,
    padding: 16,
    borderRadius: 1000,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.SECONDARY_GROUND,
  },
  priceText: { color: Colors.ON_SECONDARY },
  choices: { gap: 12, marginTop: 24 },
  row: { flexDirection: 'row', gap: 12 },
  stacked: { flexDirection: 'column' },
  half: { flex: 1 },
  calendar: { borderWidth: 1, borderRadius: 4, borderColor: Colors.LIGHT_GREY, overflow: 'hidden' },
  wide: { marginHorizontal: -20 },
  sample: { alignSelf: 'center', marginVertical: 16 },
});
