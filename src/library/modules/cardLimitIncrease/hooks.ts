/*
 * Connects the card limit form to the limits of one card. Both the validation schema and the
 * initial values depend on limits that load later, so they are null at first.
 * useCardLimitIncreaseForm installs the schema once it exists, but leaves it to the caller to
 * apply the initial values.
 */
import { useEffect, useMemo } from 'react';
import { type CardLimitType, useCardLimits } from '../../entities/cardLimits';
import { useLibrary } from '../../provider/useLibrary';
import {
  type CardLimitIncreaseValues,
  cardLimitIncreaseForm,
  createCardLimitValidationSchema,
  type MaximumLimits,
} from './form';

/** Returns null until the card's limits have been loaded. */
export function useCardLimitIncreaseValidationSchema(cardId: string, { atm, pos }: MaximumLimits) {
  const translations = useLibrary('translations');
  const limits = useCardLimits(cardId);
  // The maximums are compared one by one, so a new object with the same numbers doesn't create a
  // new schema.
  return useMemo(
    () => (limits ? createCardLimitValidationSchema(translations, { atm, pos }, limits) : null),
    [translations, atm, pos, limits],
  );
}

/** Returns null until the limits have been loaded. 0 becomes null, because it can mean a limit that doesn't exist. */
export function useCardLimitIncreaseInitialValues(
  cardId: string,
  limitsEnabled: CardLimitType[],
): CardLimitIncreaseValues | null {
  const limits = useCardLimits(cardId);
  // `limitsEnabled` is compared by identity: an array created during render gives new initial
  // values on each render.
  return useMemo(
    () => (limits ? { limitsEnabled, atmLimit: limits.atm_limit || null, posLimit: limits.pos_limit || null } : null),
    [limits, limitsEnabled],
  );
}

export function useCardLimitIncreaseForm(cardId: string, maximums: MaximumLimits) {
  const form = cardLimitIncreaseForm.useForm();
  const { setValidationSchema } = form;
  const schema = useCardLimitIncreaseValidationSchema(cardId, maximums);
  // The form is created without a schema, because the rules need the card's current limits. The
  // effect runs again when the card or a maximum changes.
  useEffect(() => {
    if (schema) {
      setValidationSchema(schema);
    }
  }, [schema, setValidationSchema]);
  return form;
}

/**
 * A missing state or card type gives false.
 */
export function hasLimitIncreaseFeature(
  limitsEnabled: readonly CardLimitType[],
  { state, card_type }: { state?: string; card_type?: string },
): boolean {
  return limitsEnabled.length > 0 && state === 'normal' && card_type === 'debit';
}
