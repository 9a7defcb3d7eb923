/*
 * Shows the form in which a member requests higher limits for one card. The outer component looks
 * up the card and provides the form state, and the inner one gets limits, form and submit handler
 * from a single hook and decides what to render. While the limits load there are placeholder rows,
 * and after that the notice, the card and the inputs depend on what was loaded.
 */
import { useEffect } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { useCard } from '@/hooks/cardControls/cards';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useL10n } from '@/l10n';
import { modules } from '@/library';
import type { CardRecord } from '@/store/slices/cardControls';
import { AlertV2 } from '@/ui/alerts/AlertV2';
import { Button } from '@/ui/buttons/Button';
import { formAdapters } from '@/ui/forms';
import { ScrollIntoView } from '@/ui/keyboard';
import { RowLoader } from '@/ui/lists/RowLoader';
import { AmountInput } from '@/ui/money/AmountInput';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { CardNotFound } from '../CardNotFound';
import { CardControlFormSection } from '../parts/CardControlFormSection';
import { CardRow } from '../parts/CardRow';
import { ContactSupport } from './ContactSupport';
import { LimitNotice } from './LimitNotice';
import { useCardLimitIncrease } from './useCardLimitIncrease';

const { cardLimitIncreaseForm } = modules.cardLimitIncrease;

/**
 * Adds this screen's parameters to the shared route types, which is what lets
 * `ScreenProps<'CardLimitIncrease'>` type `route.params.id`.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    CardLimitIncrease: { id: string };
  }
}

/** Form for raising the spending and withdrawal limits of a card until the end of the day. */
export function CardLimitIncreaseScreen({ route }: ScreenProps<'CardLimitIncrease'>) {
  const card = useCard(route.params.id);
  // `Keyboard.dismiss` is returned as the cleanup and not called here, so the keyboard closes when
  // the screen unmounts. The effect has to stay above the early return, because hooks must run in
  // the same order on each render.
  useEffect(() => Keyboard.dismiss, []);
  if (!card) {
    return <CardNotFound backgroundColor={Colors.NEUTRAL_GREY} />;
  }
  return (
    // Each screen needs its own form, because the limits of another card may be open in the navigation stack.
    <cardLimitIncreaseForm.Provider>
      <LimitIncrease card={card} />
    </cardLimitIncreaseForm.Provider>
  );
}

/**
 * A component of its own, so that its hooks run below the form provider.
 */
function LimitIncrease({ card }: { card: CardRecord }) {
  const { t } = useL10n();
  const { form, limits, offered, isLoading, reload, onSubmit, invalidTries, isSending } = useCardLimitIncrease(card);
  // False as well when the limits couldn't be loaded, which removes the submit button.
  const canRequest = Boolean(limits?.can_user_request_limit_increase);
  // Spread after the adapter's props in both inputs, so these values win over props of the same
  // name. The inputs are locked while a request or its confirmation is running, which keeps the
  // shown amounts equal to the submitted ones.
  const fieldProps = { showDollars: true, editable: canRequest && !isSending, unEditableStyle: styles.readOnly };
  // This error belongs to the form as a whole and not to one amount, so it is shown above both
  // inputs. `invalidTries` grows with each rejected submit, so the scroll wrapper gets a new value
  // even if the error text is the same as before.
  const { error } = formAdapters.select(form, 'limitsEnabled');
  const title = t('card-controls-title-limit-increase', 'Limit increase');
  if (isLoading) {
    return (
      <FormScreen backgroundColor={Colors.NEUTRAL_GREY} title={title}>
        <RowLoader count={3} nestedPaddingFactor={1} />
      </FormScreen>
    );
  }
  // Without limits, the notice offers a reload and the card's section is the last one, so it
  // closes the group itself.
  return (
    <FormScreen
      backgroundColor={Colors.NEUTRAL_GREY}
      title={title}
      footer={
        canRequest && (
          <Button
            label={t('card-controls-button-limit-increase-submit', 'Submit')}
            disabled={isSending}
            loading={isSending}
            onPress={onSubmit}
            testID="card-limit-increase-submit-button"
          />
        )
      }
    >
      <TextComponent p1 dark style={styles.description}>
        {t(
          'card-controls-description-update-card-limits',
          'Request a limit increase for the day. The limit will automatically reset at the end of the day.',
        )}
      </TextComponent>
      <LimitNotice limits={limits} reload={reload} />
      <CardControlFormSection isFirst isLast={!limits}>
        <CardRow card={card} disablePress rowStyle={styles.card} />
      </CardControlFormSection>
      {limits && (
        <CardControlFormSection isLast>
          <ScrollIntoView calls={invalidTries}>{error && <AlertV2 kind="error" text={error} />}</ScrollIntoView>
          {offered.canIncreasePosLimit && (
            <AmountInput
              title={t('card-controls-input-label-spending-limit', 'Spending limit (daily)')}
              {...formAdapters.amountInput(form, 'posLimit')}
              {...fieldProps}
            />
          )}
          {offered.canIncreaseAtmLimit && (
            <AmountInput
              title={t('card-controls-input-label-atm-withdrawal-limit', 'ATM withdrawal limit (daily)')}
              {...formAdapters.amountInput(form, 'atmLimit')}
              {...fieldProps}
            />
          )}
          <ContactSupport {...offered} />
        </CardControlFormSection>
      )}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  description: { marginBottom: 20 },
  card: { paddingHorizontal: 0, paddingBottom: 0 },
  readOnly: { backgroundColor: Colors.SMOKE_GREY },
});
