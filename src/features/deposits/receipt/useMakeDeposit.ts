/*
 * Turns a filled deposit form into a POST request and hands it to the payment request shared with
 * transfers, together with the texts for the possible outcomes. `API` only describes the request;
 * nothing is sent until the returned `send` is called.
 */
import { useL10n } from '@/l10n';
import { type Action, modules } from '@/library';
import type { FilledDeposit } from '../depositForm';

/**
 * One minute.
 */
const TIMEOUT_MS = 60_000;

export const API = {
  makeDeposit({ accountId, amount, front, back, warnings, idempotencyKey }: FilledDeposit): Action {
    const check = { account_id: accountId, amount, front, back };
    // Without warnings this is `false`, and spreading `false` adds nothing, so the payload has no
    // `ignore_warnings` key. Otherwise each warning is reduced to its code, as in `[{ code }]`.
    const accepted = warnings.length > 0 && { ignore_warnings: warnings.map(({ code }) => ({ code })) };
    return {
      url: 'deposits/',
      options: {
        method: 'POST',
        payload: { ...check, ...accepted },
        timeoutMilliseconds: TIMEOUT_MS,
        idempotencyKey,
      },
      unique: { front, back },
    };
  },
};

/** Sends the deposit. The caller has to show the outcome to the member. */
export function useMakeDeposit() {
  const { t } = useL10n();
  const texts = {
    success: t('rdc-toast-success', 'Check deposited'),
    error: t('rdc-toast-error', 'An error occurred while depositing this check.'),
    unknown: t(
      'rdc-toast-unknown',
      'The deposit you attempted to make may have already been posted.  Please check your deposit history before trying again.',
    ),
    known: t(
      'rdc-toast-known',
      'We have this check from an earlier try. Enter the amount and account from then to hear what became of it. If your deposit history doesn’t show the check in an hour, photograph it again.',
    ),
  };
  const { send, status } = modules.transfers.usePaymentRequest();
  return { status, send: (form: FilledDeposit) => send({ action: API.makeDeposit(form), texts }) };
}
