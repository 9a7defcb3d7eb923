import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useStore } from 'react-redux';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { type Translate, useL10n } from '@/l10n';
import { formatUtils, type modules } from '@/library';
import type { RootState } from '@/store/reducers';
import { Button } from '@/ui/buttons/Button';
import { type DrawerScreenProps, OptionList } from '@/ui/drawers';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { EarlyTapGuard } from '@/ui/taps/EarlyTapGuard';
import { TextComponent } from '@/ui/text/TextComponent';
import { describePossibleDuplicates } from './describePossibleDuplicates';

export interface PaymentQuestionParams {
  question: modules.transfers.DuplicateQuestion;
  /** Called after the drawer has closed. `answer` is undefined if the member cancelled. */
  onAnswer(answer: Awaited<ReturnType<modules.transfers.AskAboutDuplicate>>): void;
}

const ANOTHER = 'another';

/** Returns the question about earlier payments that can be retried safely, because the bank executes each only once. */
function createRetryQuestion(
  { amountCents, doubts }: PaymentQuestionParams['question'],
  state: RootState,
  t: Translate,
) {
  const amount = formatUtils.currency(amountCents);
  const descriptions = describePossibleDuplicates(state, doubts);
  const again = doubts.map(({ idempotencyKey }, index) => ({
    id: idempotencyKey,
    title: t('payment-question-again', 'Yes, I am trying again'),
    description: descriptions[index] ?? '',
  }));
  const another = {
    id: ANOTHER,
    title: t('payment-question-another', 'No, this is another one'),
    description: t('payment-question-another-description', 'It is sent as well.'),
  };
  return {
    text: t(
      'payment-question-description',
      `Your earlier payment of ${amount} may have gone out. If you are trying that one again, it is paid only once.`,
      { amount },
    ),
    options: [...again, another],
  };
}

/** Returns the question about earlier payments that can't be retried, because the bank could execute them twice. */
function createPossibleDuplicateQuestion({ amountCents, doubts }: PaymentQuestionParams['question'], t: Translate) {
  const amount = formatUtils.currency(amountCents);
  const day = [...new Set(doubts.map(({ writtenAt }) => formatUtils.shortMonthDay(writtenAt)))].join(', ');
  return {
    text: t(
      'payment-question-past-description',
      `Your payment of ${amount} on ${day} may have gone out or been scheduled. If you are trying that one again, look for it in your account first.`,
      { amount, day },
    ),
    options: [
      {
        id: ANOTHER,
        title: t('payment-question-send', 'Send this payment'),
        description: t('payment-question-send-description', 'It goes out as a new payment.'),
      },
    ],
  };
}

/** Asks the member about earlier payments with an unknown outcome, before a similar payment is sent. */
export function DuplicatePaymentDrawer({ route, close }: DrawerScreenProps<PaymentQuestionParams>) {
  const { question, onAnswer } = route.params;
  const { t } = useL10n();
  const { getState } = useStore<RootState>();
  const isLarge = useIsLargeText();
  const answer = useRef<Parameters<typeof onAnswer>[0]>(undefined);
  useEffect(() => () => onAnswer(answer.current), [onAnswer]);

  const choose = (id: string) => {
    answer.current = { again: question.doubts.find(({ idempotencyKey }) => idempotencyKey === id) };
    close();
  };
  const { text, options } = question.canRepeat
    ? createRetryQuestion(question, getState(), t)
    : createPossibleDuplicateQuestion(question, t);
  return (
    <ScrollViewWithScrollContext testID="payment-question" bounces={false}>
      {/* With a large font size, this text is smaller, so that the first option is visible without scrolling. */}
      <TextComponent p1={!isLarge} p2={isLarge} dark style={styles.text}>
        {text}
      </TextComponent>
      <EarlyTapGuard>
        <OptionList options={options} onSelect={choose} />
        <Button
          type="plain"
          label={t('payment-question-cancel', 'Cancel')}
          onPress={() => close()}
          style={styles.cancel}
        />
      </EarlyTapGuard>
    </ScrollViewWithScrollContext>
  );
}

const styles = StyleSheet.create({
  text: { paddingTop: 20, paddingHorizontal: 20 },
  cancel: { alignSelf: 'center', marginBottom: 20 },
});
