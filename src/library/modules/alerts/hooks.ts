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

// A form that isn't dirty shows what the server has, or what a new alert starts with. Only what the member edits makes it
// dirty, until it has been sent.

/** How long the member's last edit waits for another one. */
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
 * Gives the function that takes channels out of the form that this phone or member can't use. The last one stays: an alert
 * without any would tell nobody.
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

/** Gives the function that fills the form with what a new alert starts with. */
export function useSetAlertDefaults(key: string) {
  const form = useAlertFormFromKey(key);
  const isWeb = useLibrary('platform').get() === 'web';
  return useCallback(() => {
    const channels = (isWeb ? WEB_DELIVERY_CHANNELS : MOBILE_DELIVERY_CHANNELS).map(({ type }) => type);
    form.resetForm({ values: createDefaultValues(key, channels) });
  }, [form, key, isWeb]);
}

/** Gives the function that fills the form with what the server has of the alert, if it is on. */
export function useSetUserAlertValues(key: string) {
  const form = useAlertFormFromKey(key);
  const alert = useUserAlert(key);
  return useCallback(() => {
    if (alert) {
      form.resetForm({ values: readAlertValues(alert) });
    }
  }, [form, alert]);
}

/** Fills the form when the screen opens, and again when the server's record comes later, unless it has been edited. */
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
    // The reply to one edit mustn't take back the next.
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

/** How a member is told that an edit isn't saved. */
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
    /** The next screen closes what was said before it came. Whoever left by signing out is told nothing. */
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
 * Sends what the member edits of an alert that is on: a moment after the last edit, or at once when the screen closes.
 * The returned function sends it at once too, before the application goes into the background, from where it may not return.
 */
export function useUpdateAlertOnChange(key: string): () => void {
  const { form, createRequestPayload } = useUserAlertsForm(key);
  const { values, dirty } = form;
  const { messaging, tellAfterLeaving } = useShowSaveError();
  const alert = useUserAlert(key);
  const update = useUpdateUserAlert({ alertUUID: alert?.id });
  const isOn = alert !== undefined;
  // Whoever tries again may well end at the very values that the server hasn't taken.
  const hasFailed = useRef(false);
  /** What the form showed of the alert, without all that was edited since the server last had every edit. */
  const untouched = useRef<{ alert?: string; payload: AlertPayload }>(undefined);

  const save = useReferenceTo((occasion: 'pause' | 'background' | 'leaving') => {
    if (!isOn || !(form.dirty || (occasion === 'pause' && hasFailed.current))) {
      return;
    }
    if (!isFormValid(form)) {
      if (occasion === 'leaving') {
        tellAfterLeaving();
      } else {
        // Lets the fields say what is wrong.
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
        // A later edit may still be on its way.
        if (untouched.current === own) {
          untouched.current = undefined;
        }
      },
      onError: () => {
        hasFailed.current = true;
      },
    };
    // In the background there may be no time to ask first what others have changed.
    update.send(getAlertPartitionFromAlertKey(key), payload, callbacks, occasion === 'background' ? undefined : before);
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each edit lets the others wait again
  useEffect(() => {
    if ((dirty || hasFailed.current) && isOn) {
      const timer = setTimeout(() => save.current('pause'), SAVE_DELAY_MS);
      return () => clearTimeout(timer);
    }
  }, [values, dirty, isOn, save]);

  useEffect(() => () => save.current('leaving'), [save]);
  return useCallback(() => save.current('background'), [save]);
}

/** The switch of an alert. It moves at once, and back when the server refuses. */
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

  // Who leaves before the alert is on has edited something that can't be saved yet.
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
    // Nothing that waits to be saved may follow the alert.
    form.resetForm({ values });
    remove.send(partition, {
      onError: () => {
        // Whoever has left may have another alert in the same form.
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

/** For a screen whose fields don't say what is wrong with them. */
export function useAlertErrors(key: string): void {
  useFormErrorToasts(useAlertFormFromKey(key).errors);
}

/** Everything that a screen needs for one alert. */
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
