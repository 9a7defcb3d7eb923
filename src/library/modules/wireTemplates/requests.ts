import isEqual from 'fast-deep-equal';
import { useCallback, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import {
  type FedwireTemplateRecord,
  selectOneFedwireTemplate,
  TEMPLATES,
  actions as templatesActions,
  useFetchTemplates,
} from '../../entities/fedwireTemplates';
import { useFetchMultipleLimitsRequest } from '../../entities/limits';
import { useIsDualApprovalRequired } from '../../entities/user/hooks';
import { useFetchWireRecipients, type WireRecord, actions as wiresActions } from '../../entities/wires';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { useReferenceTo } from '../../memo/useReferenceTo';
import { useLibrary } from '../../provider/useLibrary';
import { getServerErrorText } from '../../requests/errorBodies';
import { findAddedEntry } from '../../requests/findAddedEntry';
import { combineRunProps, type RunProps } from '../../requests/sendOptions';
import { createSessionEndCheck } from '../../requests/session';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { useShowUserNeedsApprovalAlert } from '../achPayments';
import { getUnknownOutcomeText, usePaymentRequest } from '../transfers';
import { API } from './api';
import {
  findTemplateChanges,
  sendViaTemplateForm,
  type TemplateValues,
  transformApiTemplateToForm,
  upsertTemplateForm,
} from './forms';
import type { StateWithWireTemplates } from './selectors';

/** Delays the toast about missing approvers, so that the member can read the success toast first. */
const APPROVAL_ALERT_DELAY_MS = 5000;

function useWireTexts() {
  const translations = useLibrary('translations');
  const isApprovalRequired = useIsDualApprovalRequired();
  return {
    success: isApprovalRequired
      ? translations.getString('toast-wire-approval-success-banner', null, 'Wire submitted for approval.')
      : translations.getString('toast-wire-success-banner', null, 'Wire sent.'),
    error: translations.getString('toast-wire-error-banner', null, 'Wire could not be sent.'),
    unknown: getUnknownOutcomeText((id, english) => translations.getString(id, null, english), 'wire'),
  };
}

/** Returns a function that shows a toast if no other user can approve the member's wires. */
function useMissingApproverToast() {
  const translations = useLibrary('translations');
  const latest = useReferenceTo({
    ...useShowUserNeedsApprovalAlert('wire'),
    toasts: useLibrary('toasts'),
    network: useLibrary('network'),
    message: translations.getString(
      'ach-payment-wire-approval-org-requires-users',
      null,
      'Your submission can’t be approved until another user has approval permissions.',
    ),
  });
  return useCallback(() => {
    const { showAlert, toasts, network, message } = latest.current;
    const hasSessionEnded = createSessionEndCheck(network);
    if (showAlert) {
      setTimeout(() => hasSessionEnded() || toasts.throwToast({ kind: 'error', message }), APPROVAL_ALERT_DELAY_MS);
    }
  }, [latest]);
}

/**
 * Returns a function that sends the wire and resolves to its outcome, which the caller has to show with `tell()`, or to
 * undefined if nothing was sent.
 */
export function useCreateWireViaTemplate() {
  const store = useStore<StateWithWireTemplates>();
  const form = sendViaTemplateForm.useForm();
  // The template as the member has reviewed it. The bank rejects the wire if the template has changed since.
  const [template] = useState(() => selectOneFedwireTemplate(store.getState(), form.values.fedwireTemplateId));
  const texts = useReferenceTo(useWireTexts());
  const warnOfMissingApprover = useMissingApproverToast();
  const { send, loading } = usePaymentRequest();
  const { send: fetchTemplates } = useFetchTemplates();
  const { send: fetchRecipients } = useFetchWireRecipients();
  const { sendAll: fetchLimits } = useFetchMultipleLimitsRequest();

  const createWireViaTemplate = useCallback(
    async (idempotencyKey: string, runProps: RunProps<WireRecord> = {}) => {
      if (!template) {
        return undefined;
      }
      const own = {
        action: API.createWireViaTemplate(idempotencyKey, template, form.values),
        onData(wire: WireRecord) {
          warnOfMissingApprover();
          store.dispatch(wiresActions.upsertOneWire(wire));
        },
      };
      const ending = await send({ ...combineRunProps(own, runProps), texts: texts.current });
      if (ending && ending.outcome !== 'done') {
        // The wire may have failed because the template, the recipient or the limits have changed.
        fetchTemplates();
        fetchRecipients();
        fetchLimits();
      }
      return ending;
    },
    [store, form, template, texts, warnOfMissingApprover, send, fetchTemplates, fetchRecipients, fetchLimits],
  );
  return useObjectMemo({ createWireViaTemplate, loading });
}

/**
 * Applies the member's edits to the latest version of the template. The request contains all fields, and would
 * otherwise overwrite changes by colleagues.
 */
function createTemplateMerge(
  values: TemplateValues,
  shown: FedwireTemplateRecord,
  { getState, dispatch }: ReturnType<typeof useStore<StateWithWireTemplates>>,
): RunProps<FedwireTemplateRecord>['readFirst'] {
  const changes = findTemplateChanges(transformApiTemplateToForm(shown), values);
  return {
    action: TEMPLATES.action(),
    rebase(reply: Parameters<typeof TEMPLATES.store>[0]) {
      dispatch(TEMPLATES.store(reply));
      // The list may omit fields of the template, which are then taken from `shown`.
      const newest = { ...shown, ...selectOneFedwireTemplate(getState(), shown.id) };
      return API.createOrEditTemplate({ ...transformApiTemplateToForm(newest), ...changes }, shown.id);
    },
  };
}

/** Returns a function that saves the template in the form. Its promise rejects if saving fails. */
export function useCreateOrEditTemplate() {
  const translations = useReferenceTo(useLibrary('translations'));
  const store = useStore<StateWithWireTemplates>();
  const known = useSelector(({ fedwireTemplates }: StateWithWireTemplates) => fedwireTemplates.byId);
  const form = upsertTemplateForm.useForm();
  const { sendAsync, loading } = useStoredRequest({
    action: API.createOrEditTemplate,
    store: (template: FedwireTemplateRecord) => templatesActions.updateOne(template),
    whenInDoubt: {
      ...TEMPLATES,
      findReply: (templates, [_values, changedId], payload) =>
        findAddedEntry(
          templates,
          ({ id }) => id !== changedId && id in known,
          (template) =>
            isEqual(
              API.createOrEditTemplate(transformApiTemplateToForm(template), changedId).options?.payload,
              payload,
            ),
        ),
    },
  });
  const createWireTemplate = useCallback(
    (templateId: string | undefined, runProps: RunProps<FedwireTemplateRecord> = {}) => {
      const success = templateId
        ? translations.current.getString('wire-template-update-success', null, 'Template updated.')
        : translations.current.getString('wire-template-create-success', null, 'Template created.');
      const shown = selectOneFedwireTemplate(store.getState(), templateId);
      const readFirst = shown && createTemplateMerge(form.values, shown, store);
      const messaging = { toast: { success, error: (error: unknown) => getServerErrorText(error) } };
      return sendAsync(form.values, templateId, { messaging, readFirst, ...runProps });
    },
    [form, store, translations, sendAsync],
  );
  return useObjectMemo({ createWireTemplate, loading });
}
