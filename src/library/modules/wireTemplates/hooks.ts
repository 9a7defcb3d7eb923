/*
 * Supplies the state and actions with which components choose a template, send a wire from it and
 * edit templates. The choice is kept as an id in `sendViaTemplateForm`, which the selection,
 * details and submit hooks all read. The record found for that id is copied back into the form,
 * since the schema derives the required fields from it. Editing uses a separate form, which merges
 * later store updates with the member's unsaved changes.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { createBootstrap } from '../../bootstraps/createBootstrap';
import { useAccounts } from '../../entities/accounts/hooks';
import { PERMISSION, useBusinessPermissions, useFeature } from '../../entities/features';
import {
  selectSortedFedwireTemplateIds,
  useFedwireTemplates,
  useOneFedwireTemplate,
} from '../../entities/fedwireTemplates';
import { useInstitution } from '../../entities/institution';
import { useUser } from '../../entities/user/hooks';
import { selectWireRecipients, type WireRecipientRecord } from '../../entities/wires';
import { useDeepEqualMemo } from '../../memo/useDeepEqualMemo';
import { useLibrary } from '../../provider/useLibrary';
import type { RunProps } from '../../requests/sendOptions';
import { masks } from '../../utils/masks';
import {
  findMissingDetails,
  findTemplateChanges,
  methodSelectorForm,
  sendViaTemplateForm,
  type TemplateValues,
  transformApiTemplateToForm,
  upsertTemplateForm,
} from './forms';
import { useCreateOrEditTemplate } from './requests';
import { selectFedwireTemplatesWithRecipients } from './selectors';

/** How long a template's card is marked as updated, in milliseconds. */
export const TEMPLATE_UPDATED_FLASH_DURATION = 5000;

/**
 * One shared array, so that the fallback keeps its identity between renders and doesn't trigger
 * effects or memos that depend on it.
 */
const NO_REASONS: string[] = [];

const PERMISSIONS = [PERMISSION.BUSINESS.WRITE.WIRE_TRANSACTION];

export const bootstrap = createBootstrap('user', 'institution', 'fedwireTemplates', 'wireRecipients');

/**
 * The menu option depends on the 'wires' feature alone. Using and managing templates needs both
 * the 'fedwire' setting and the write permission, which counts as denied while it is undefined.
 */
export function useWirePermissions() {
  const { featureEnabled, featureEquals } = useFeature();
  const [maySendWires = false] = useBusinessPermissions(PERMISSIONS);
  const fedwireTemplatesEnabled = featureEquals('wire_templates', 'fedwire');
  const mayUseTemplates = fedwireTemplatesEnabled && maySendWires;
  return {
    showWireTransferOptionInMenu: featureEnabled('wires'),
    fedwireTemplatesEnabled,
    showSendViaTemplateUI: mayUseTemplates,
    showManageTemplatesUI: mayUseTemplates,
  };
}

export function useWireReasons(): string[] {
  return useInstitution()?.wire_reason_types ?? NO_REASONS;
}

export function useData() {
  const institution = useInstitution();
  return {
    user: useUser(),
    institution,
    templates: useFedwireTemplates(),
    recipients: useSelector(selectWireRecipients),
    sudoModeRequiredForWires: institution?.sudo_mode_required_for_wires ?? false,
    wireReasons: useWireReasons(),
    templatesWithRecipients: useSelector(selectFedwireTemplatesWithRecipients),
    sortedFedwireTemplateIds: useSelector(selectSortedFedwireTemplateIds),
  };
}

export function getDestinationAccountPreview(recipient: WireRecipientRecord): string {
  const { account_number, destination_institution_name } = recipient;
  return masks.getDestinationAccountPreview({
    accountNumber: account_number ?? '',
    destinationInstitution: destination_institution_name ?? '',
  });
}

export function useMethodSelector() {
  const form = methodSelectorForm.useForm();
  const { resetForm } = form;
  // Resolves to false if no method is chosen, because the schema refuses the initial empty string.
  const submitMethod = async () => (await form.submitForm()).success;
  return { submitMethod, resetForm, method: form.values.method, form };
}

/** Returns the selected template. Also copies it into the form, whose validation depends on it. */
function useChosenTemplate() {
  const form = sendViaTemplateForm.useForm();
  const { setFieldValue } = form;
  const template = useOneFedwireTemplate(form.values.fedwireTemplateId);
  const hasNoReasons = useWireReasons().length === 0;
  // Effects run after rendering, so the form's copy lags behind the store for a moment. Hooks that
  // need the record while rendering use the return value instead. The effect runs again when the
  // record changes, which keeps the validation in step with updates.
  useEffect(() => {
    setFieldValue('fedwireTemplate', template, false);
    setFieldValue('hasNoReasons', hasNoReasons, false);
  }, [setFieldValue, template, hasNoReasons]);
  return template;
}

export function useTemplateSelector() {
  const form = sendViaTemplateForm.useForm();
  const { resetForm, setFieldValue } = form;
  // Empty if the selected template has been deleted.
  const selectedTemplateId = useChosenTemplate()?.id ?? '';
  // Only templates with an existing recipient and an account of the member can be selected.
  const accounts = useAccounts();
  const templates = useSelector(selectFedwireTemplatesWithRecipients);
  // The selector has already dropped templates without a recipient, so only the account is checked
  // here. The ids merely serve as a filter below, where the order comes from
  // `selectSortedFedwireTemplateIds`.
  const usableIds = templates
    .filter(({ template }) => accounts.some(({ id }) => id === template.source_account))
    .map(({ template }) => template.id);
  const onSelectTemplate = (templateId: string) => {
    // The reset comes first, since it would otherwise wipe the new id. It also discards amount,
    // memo and reason entered for the previous template. `selectedTemplateId` still holds the
    // value from this render, so picking the selected template again deselects it.
    resetForm();
    setFieldValue('fedwireTemplateId', templateId === selectedTemplateId ? '' : templateId);
  };
  return {
    // True even if no template can be selected, because the member can change the templates' accounts.
    showManageTemplatesUI: useWirePermissions().showManageTemplatesUI && templates.length > 0,
    sortedFedwireTemplateIds: useSelector(selectSortedFedwireTemplateIds).filter((id) => usableIds.includes(id)),
    selectedTemplateId,
    onSelectTemplate,
    method: methodSelectorForm.useForm().values.method,
    error: form.touched.fedwireTemplateId ? form.errors.fedwireTemplateId : undefined,
    form,
    resetForm,
  };
}

export function useFedwireTemplatePreview(initiallyCollapsed = true) {
  const [collapsed, setCollapsed] = useState(initiallyCollapsed);
  const onToggle = () => setCollapsed((isCollapsed) => !isCollapsed);
  return { collapsed, onToggle };
}

/** True for a few seconds after the template has changed while its card is visible. */
export function useTemplateUpdated(versionId?: string | null): boolean {
  const seen = useRef(versionId);
  const [isUpdated, setIsUpdated] = useState(false);
  useEffect(() => {
    // Only a step from one known version to another counts. From undefined to 'v1', as when the
    // record loads, nothing is marked; from 'v1' to 'v2' the card is.
    const hasChanged = Boolean(seen.current && versionId && seen.current !== versionId);
    seen.current = versionId;
    setIsUpdated(hasChanged);
    if (!hasChanged) {
      return;
    }
    const timer = setTimeout(() => setIsUpdated(false), TEMPLATE_UPDATED_FLASH_DURATION);
    // A further change within the five seconds cancels the old timer, so the mark then lasts the
    // full duration again.
    return () => clearTimeout(timer);
  }, [versionId]);
  return isUpdated;
}

export function useConditionalDetails() {
  const template = useChosenTemplate();
  const { fedwireTemplateId } = sendViaTemplateForm.useForm().values;
  const details = findMissingDetails(template, useWireReasons().length === 0);
  // Without a template, amount and memo count as missing, so `additionalDetailsRequired` is true
  // even before a choice. `templateSelected` tells the two situations apart.
  return {
    ...details,
    templateSelected: fedwireTemplateId !== '',
    additionalDetailsRequired: Object.values(details).some(Boolean),
  };
}

/**
 * Doesn't copy the template into the form itself. The schema requires that copy, so
 * `useTemplateSelector` or `useConditionalDetails` must have run for the chosen template before
 * `onContinue` can succeed.
 */
export function useSubmitSendViaTemplateForm() {
  const form = sendViaTemplateForm.useForm();
  const toasts = useLibrary('toasts');
  const needsSudo = useInstitution()?.sudo_mode_required_for_wires;
  /** Validates the form and calls `proceed`, or `proceedWithSudo` if wires require re-authentication. */
  const onContinue = async <Result>(proceed: () => Result, proceedWithSudo: () => Result) => {
    if (!(await form.submitForm()).success) {
      return undefined;
    }
    toasts.clearAllToasts();
    return needsSudo ? proceedWithSudo() : proceed();
  };
  return { wireReasons: useWireReasons(), fedwireTemplateId: form.values.fedwireTemplateId, onContinue, form };
}

export function useAddOrCreateTemplateForm(templateId?: string) {
  const form = upsertTemplateForm.useForm();
  const { setValues, setFieldValue } = form;
  const template = useOneFedwireTemplate(templateId);
  const { createWireTemplate, loading } = useCreateOrEditTemplate();
  // A ref, because `loading` changes only with the next render and wouldn't block a quick second press.
  const isBusy = useRef(false);

  // Memoised by content, because each wire sent from the template changes its record, but not these values.
  const savedValues = useDeepEqualMemo(template && transformApiTemplateToForm(template));
  const shownValues = useRef<TemplateValues>(undefined);
  // On the first load nothing was shown yet, so the saved values fill the form. Suppose the member
  // then changes the memo from 'Rent' to 'Rent May' and an update raises the amount from 90000 to
  // 95000: the form ends up with 'Rent May' and 95000. If both changed the same field, the
  // member's value stays. For a new template there are no saved values and the form is left alone.
  useEffect(() => {
    if (savedValues) {
      const shown = shownValues.current;
      shownValues.current = savedValues;
      // A colleague's update must not overwrite fields that the member has changed in this form.
      setValues((current) => ({ ...savedValues, ...(shown && findTemplateChanges(shown, current)) }), false);
    }
  }, [setValues, savedValues]);

  // Resolves even if validation or saving fails, so callers learn of a success only through
  // `onSuccess`.
  const onSubmit = async (onSuccess: RunProps['onSuccess']) => {
    if (isBusy.current) {
      return;
    }
    isBusy.current = true;
    try {
      if ((await form.submitForm()).success) {
        await createWireTemplate(templateId, { onSuccess });
      }
    } catch {
      // The request has already shown an error toast.
    } finally {
      // Also reached after a failed validation or request, so that the member can submit again.
      isBusy.current = false;
    }
  };
  const onRemoveRecipient = useCallback(() => setFieldValue('wireRecipientId', '', false), [setFieldValue]);
  return { onRemoveRecipient, wireReasons: useWireReasons(), onSubmit, loading, form };
}
