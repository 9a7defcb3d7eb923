/*
 * Asks in a drawer whether a payment repeats an earlier one with an unknown outcome. Each earlier
 * payment becomes an option, followed by one for a different payment. A choice is stored in a ref
 * and the drawer closes, and the answer is delivered only when the component unmounts.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useStore } from 'react-redux';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useL10n } from '@/l10n';
import { formatUtils, type modules } from '@/library';
import type { RootState } from '@/store/reducers';
import { Button } from '@/ui/buttons/Button';
import { type DrawerScreenProps, OptionList } from '@/ui/drawers';
import { TextComponent } from '@/ui/text/TextComponent';
import { nameReceiver } from './nameReceiver';

export interface PaymentQuestionParams {
  question: modules.transfers.PaymentQuestion;
  /** Called once the drawer has gone, however that came. */
  onAnswer(answer: Awaited<ReturnType<modules.transfers.AskAboutPayment>>): void;
}

/**
 * The id of the last option. It must differ from every idempotency key, because those are the ids
 * of the other options.
 */
const ANOTHER = 'another';

/** In one piece, wherever the line ends. */
function describeTime(time = 0): string {
  // Compares calendar days in the device's time zone, so a payment from 23:50 yesterday gets its
  // date even if it is only minutes old.
  const isToday = new Date(time).toDateString() === new Date().toDateString();
  // Non-breaking spaces keep the date and the time together on one line.
  return (isToday ? formatUtils.time(time) : formatUtils.shortMonthDayTime(time)).replaceAll(' ', '\u00a0');
}

/** Asks whether a payment is one of those of which nobody knows whether they were made. */
export function PaymentQuestionDrawer({ route, close }: DrawerScreenProps<PaymentQuestionParams>) {
  const { question, onAnswer } = route.params;
  const { amountCents, doubts } = question;
  const { t } = useL10n();
  const { getState } = useStore<RootState>();
  // A ref, because the cleanup below has to read the latest choice, and storing it needs no
  // render.
  const answer = useRef<Parameters<typeof onAnswer>[0]>(undefined);
  // The cleanup runs on unmount, so closing by a choice, the cancel button or a gesture all give
  // exactly one path to `onAnswer`. Without a choice the answer is undefined.
  useEffect(() => () => onAnswer(answer.current), [onAnswer]);

  const choose = (id: string) => {
    // For `ANOTHER` no key matches, which gives `{ meant: undefined }`. That differs from the
    // plain undefined of a cancelled question. The answer has to be stored before `close()`.
    answer.current = { meant: doubts.find(({ idempotencyKey }) => idempotencyKey === id) };
    close();
  };
  const amount = formatUtils.currency(amountCents);
  // The idempotency key serves as the option's id, so `choose` can find the payment again. An
  // empty receiver name is filtered out, which leaves the time without a leading comma.
  const options = doubts.map(({ idempotencyKey, request, writtenAt }) => ({
    id: idempotencyKey,
    title: t('payment-question-same', 'Yes, the same one'),
    description: [nameReceiver(getState(), request?.payload), describeTime(writtenAt)].filter(Boolean).join(', '),
  }));
  const another = {
    id: ANOTHER,
    title: t('payment-question-another', 'No, another one'),
    description: t('payment-question-another-description', 'This one is sent as well.'),
  };
  return (
    <ScrollViewWithScrollContext testID="payment-question" bounces={false}>
      <TextComponent p1 dark style={styles.text}>
        {t(
          'payment-question-description',
          `An earlier payment of ${amount} may have gone out. If you mean that one, it is sent only once.`,
          { amount },
        )}
      </TextComponent>
      <OptionList options={[...options, another]} onSelect={choose} />
      <Button
        type="plain"
        label={t('payment-question-cancel', 'Cancel')}
        onPress={() => close()}
        style={styles.cancel}
      />
    </ScrollViewWithScrollContext>
  );
}

const styles = StyleSheet.create({
  text: { paddingTop: 20, paddingHorizontal: 20 },
  cancel: { alignSelf: 'center', marginBottom: 20 },
});
