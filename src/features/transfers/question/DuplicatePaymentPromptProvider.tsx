/*
 * Turns a drawer into an asynchronous question: payment code calls the function from the context
 * and awaits the member's answer. The question and the promise's resolver travel to the drawer
 * through a ref, and the drawer calls the resolver after it has closed.
 */
import { type PropsWithChildren, useCallback, useRef } from 'react';
import { useL10n } from '@/l10n';
import { modules } from '@/library';
import { useDrawer } from '@/ui/drawers';
import { DuplicatePaymentDrawer, type PaymentQuestionParams } from './DuplicatePaymentDrawer';

/** Provides the function with which all payments ask the member about possible duplicates. */
export function DuplicatePaymentPromptProvider({ children }: PropsWithChildren) {
  const { t } = useL10n();
  // Placeholder parameters, so that the drawer's title can be read before any question was asked.
  const initialParams = useRef<PaymentQuestionParams>({
    question: { amountCents: 0, doubts: [], canRepeat: true },
    onAnswer() {},
  });
  const drawer = useDrawer(() => [
    {
      routeName: 'PaymentQuestion',
      component: DuplicatePaymentDrawer,
      title: initialParams.current.question.canRepeat
        ? t('payment-question-title', 'Are you trying again?')
        : t('payment-question-past-title', 'Was this paid already?'),
      initialParams: initialParams.current,
    },
  ]);
  const ask: modules.transfers.AskAboutDuplicate = useCallback(
    (question) =>
      new Promise((onAnswer) => {
        // Must be set before the drawer opens, because its title and parameters are read from this
        // ref. The resolver serves as `onAnswer`, so cancelling resolves the promise with
        // undefined and doesn't reject it.
        initialParams.current = { question, onAnswer };
        drawer.open();
      }),
    [drawer],
  );
  return (
    <modules.transfers.DuplicatePaymentPromptContext value={ask}>
      {children}
    </modules.transfers.DuplicatePaymentPromptContext>
  );
}
