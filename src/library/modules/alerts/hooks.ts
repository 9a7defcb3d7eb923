import isEqual from 'fast-deep-equal';
import { useCallback, useEffect, useRef } from 'react';
import { createBootstrap } from '../../bootstraps/createBootstrap';
import {
  type AlertPayload,
  useChangeUserAlert,
  useCreateUserAlert,
  useDeleteUserAlert,
  useUpdateUserAlert,
  useUserAlert,
} from '../../entities/userAlerts';
import { useFormErrorToasts } from '../../forms/useFormErrorToasts';
import type { Form } from '../../forms/useLatestForm';
import { useReferenceTo } from '../../memo/useReferenceTo';
import { useLibrary } from '../../provider/useLibrary';
import { createSessionEndCheck } from '../../requests/session';
import {
  type AlertValues,
  getAlertPartitionFromAlertKey,
  MOBILE_DELIVERY_CHANNELS,
  WEB_DELIVERY_CHANNELS,
} from './configurations';
import { pendingSwitchesForm, useAlertFormFromKey } from './forms';
import { useAlertConfiguration, useTranslatedAlert } from './texts';
import { createAlertPayload, createDefaultValues, readAlertValues } from './values';

// A form is dirty only while it contains unsent edits. Otherwise it shows the server's values or the defaults.

/** Delay between the last edit and the request that saves all edits. */
const SAVE_DELAY_MS = 1500;

export const bootstrap = createBootstrap('accounts', 'institution', 'alerts');

export function useUserAlertsForm(key: string) {
  const form = useAlertFormFromKey(key);
  return {
    form,
    values: form.values,
    onValidate: async () => (await form.submitForm()).success,
    createRequestPayload: (): AlertPayload => createAlertPayload(key, form.values),
    createRestrictedRequestPayload: (disabledChannels: readonly string[]): AlertPayload => {
      const deliveryChannels = form.values.deliveryChannels.filter((type) => !disabledChannels.includes(type));
      return createAlertPayload(key, { ...form.values, deliveryChannels });
    },
  };
}

/**
 * Returns a function that deselects channels which the device or member can't use. It never deselects all, because an
 * alert needs at least one channel.
 */
export function useDisableDeliveryChannels(key: string) {
  const form = useAlertFormFromKey(key);
  return useCallback(
    (disabledChannels: readonly string[]) => {
      const { values, dirty } = form;
      const deliveryChannels = values.deliveryChannels.filter((type) => !disabledChannels.includes(type));
      if (deliveryChannels.length === 0 || deliveryChannels.length === values.deliveryChannels.length) {
        return;
      }
      if (dirty) {
        form.setFieldValue('deliveryChannels', deliveryChannels, false);
      } else {
        form.resetForm({ values: { ...values, deliveryChannels } });
      }
    },
    [form],
  );
}

export function useSetAlertDefaults(key: string) {
  const form = useAlertFormFromKey(key);
  const isWeb = useLibrary('platform').get() === 'web';
  return useCallback(() => {
    const channels = (isWeb ? WEB_DELIVERY_CHANNELS : MOBILE_DELIVERY_CHANNELS).map(({ type }) => type);
    form.resetForm({ values: createDefaultValues(key, channels) });
  }, [form, key, isWeb]);
}

export function useSetUserAlertValues(key: string) {
  const form = useAlertFormFromKey(key);
  const alert = useUserAlert(key);
  return useCallback(() => {
    if (alert) {
      form.resetForm({ values: readAlertValues(alert) });
    }
  }, [form, alert]);
}

/** Fills the form on mount, and when the server's record changes, unless the member has edited the form. */
export function usePopulateAlertInitialValues(key: string): void {
  const { dirty } = useAlertFormFromKey(key);
  const alert = useUserAlert(key);
  const fill = useReferenceTo({ setDefaults: useSetAlertDefaults(key), setStored: useSetUserAlertValues(key) });
  const isEdited = useRef(false);
  const filledKey = useRef<string>(undefined);
  useEffect(() => {
    isEdited.current ||= dirty;
  }, [dirty]);
  useEffect(() => {
    // The response to one edit must not overwrite a later edit.
    if (filledKey.current === key && isEdited.current && alert) {
      return;
    }
    filledKey.current = key;
    isEdited.current = false;
    if (alert) {
      fill.current.setStored();
    } else {
      fill.current.setDefaults();
    }
  }, [key, alert, fill]);
}

function useShowSaveError() {
  const translations = useLibrary('translations');
  const { throwToast } = useLibrary('toasts');
  const hasSessionEnded = createSessionEndCheck(useLibrary('network'));
  const message = translations.getString(
    'user-alerts-toast-error-update',
    null,
    'Could not save your changes to the alert. Please try again.',
  );
  return {
    messaging: { toast: { error: message } },
    /** Shows the toast after navigation, which closes earlier toasts, unless the member has signed out. */
    tellAfterLeaving: () => {
      if (!hasSessionEnded()) {
        setTimeout(() => throwToast({ kind: 'error', message }));
      }
    },
  };
}

const isFormValid = ({ validationSchema, values }: Form<AlertValues>) =>
  validationSchema?.isValidSync(values) !== false;

/**
 * Saves edits to an enabled alert: shortly after the last edit, or on unmount. The returned function saves them
 * immediately, before the application goes into the background, where the system may terminate it.
 */
export function useUpdateAlertOnChange(key: string): () => void {
  const { form, createRequestPayload } = useUserAlertsForm(key);
  const { values, dirty } = form;
  const { messaging, tellAfterLeaving } = useShowSaveError();
  const alert = useUserAlert(key);
  const update = useUpdateUserAlert({ alertUUID: alert?.id });
  const isOn = alert !== undefined;
  // After a failed save, `dirty` is false although the form's values still have to be saved.
  const hasFailed = useRef(false);
  /** Original values of unedited fields. Saving must not overwrite newer values of these fields on the server. */
  const untouched = useRef<{ alert?: string; payload: AlertPayload }>(undefined);

  const save = useReferenceTo((occasion: 'pause' | 'background' | 'leaving') => {
    if (!isOn || !(form.dirty || (occasion === 'pause' && hasFailed.current))) {
      return;
    }
    if (!isFormValid(form)) {
      if (occasion === 'leaving') {
        tellAfterLeaving();
      } else {
        // Shows the validation errors next to the fields.
        form.submitForm();
      }
      return;
    }
    const payload = createRequestPayload();
    const { values, pristineValues } = form;
    const known = untouched.current?.alert === alert?.id ? untouched.current?.payload : undefined;
    const shown = Object.entries(known ?? createAlertPayload(key, pristineValues));
    const before = Object.fromEntries(shown.filter(([name, value]) => isEqual(value, payload[name])));
    const own = { alert: alert?.id, payload: before };
    untouched.current = own;
    form.resetForm({ values });
    hasFailed.current = false;
    const callbacks = {
      messaging,
      onSuccess: () => {
        // A later request that is still in flight has stored its own values here, and needs them if it fails.
        if (untouched.current === own) {
          untouched.current = undefined;
        }
      },
      onError: () => {
        hasFailed.current = true;
      },
    };
    // In the background, there may be no time to fetch the server's current values before saving.
    update.send(getAlertPartitionFromAlertKey(key), payload, callbacks, occasion === 'background' ? undefined : before);
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each edit restarts the timer
  useEffect(() => {
    if ((dirty || hasFailed.current) && isOn) {
      const timer = setTimeout(() => save.current('pause'), SAVE_DELAY_MS);
      return () => clearTimeout(timer);
    }
  }, [values, dirty, isOn, save]);

  useEffect(() => () => save.current('leaving'), [save]);
  return useCallback(() => save.current('background'), [save]);
}

/** Enables or disables an alert. The switch changes immediately, and changes back if the request fails. */
export function useToggleAlert(key: string) {
  const { form, createRequestPayload } = useUserAlertsForm(key);
  const partition = getAlertPartitionFromAlertKey(key);
  const alert = useUserAlert(key);
  const create = useCreateUserAlert();
  const remove = useDeleteUserAlert({ alertUUID: alert?.id });
  const moving = pendingSwitchesForm.useForm();
  const target = moving.values[key];
  const setTarget = (isOn: boolean | undefined) => {
    moving.setValues((values) => ({ ...values, [key]: isOn }), false);
  };
  const isRunning = () => moving.values[key] !== undefined;

  // Edits can't be saved until the server has created the alert. If the screen closes earlier, they are sent as soon as
  // the alert exists.
  const change = useChangeUserAlert();
  const { messaging, tellAfterLeaving } = useShowSaveError();
  const leftBehind = useRef<AlertPayload>(undefined);
  const leave = useReferenceTo(() => {
    const isTooEarly = isRunning() && !alert && form.dirty;
    leftBehind.current = isTooEarly && isFormValid(form) ? createRequestPayload() : undefined;
    if (isTooEarly && !leftBehind.current) {
      tellAfterLeaving();
    }
  });
  useEffect(() => () => leave.current(), [leave]);

  const finish = () => setTarget(undefined);
  const switchOn = () =>
    create.send(partition, createRequestPayload(), {
      onSuccess: ({ id }) => {
        if (leftBehind.current) {
          change.send(partition, id, leftBehind.current, { messaging });
        }
      },
      onFinally: finish,
    });
  const switchOff = () => {
    const { dirty, values } = form;
    // Clears `dirty`, so that no pending edit is sent after the alert has been deleted.
    form.resetForm({ values });
    remove.send(partition, {
      onError: () => {
        // The member may have opened another alert, which shares this form.
        if (dirty && alert && form.values.alertKey === key) {
          form.resetForm({ values: readAlertValues(alert) });
          form.setValues(values);
        }
      },
      onFinally: finish,
    });
  };
  const toggleAlert = () => {
    if (isRunning() || !partition) {
      return;
    }
    setTarget(!alert);
    if (alert) {
      switchOff();
    } else {
      switchOn();
    }
  };
  return { isActive: target ?? alert !== undefined, toggleAlert, loading: target !== undefined };
}

/** Shows validation errors as toasts, for screens whose fields don't display them. */
export function useAlertErrors(key: string): void {
  useFormErrorToasts(useAlertFormFromKey(key).errors);
}

/** Returns everything that a screen needs to display and edit one alert. */
export function useAlert(key: string) {
  const toggle = useToggleAlert(key);
  useUpdateAlertOnChange(key);
  usePopulateAlertInitialValues(key);
  return {
    ...toggle,
    ...useTranslatedAlert(key),
    form: useAlertFormFromKey(key),
    configurationOptions: useAlertConfiguration(key),
  };
}
