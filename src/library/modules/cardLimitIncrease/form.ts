import { array, number, object, string } from 'yup';
import { CARD_LIMIT_TYPE, type CardLimitsRecord, type CardLimitType } from '../../entities/cardLimits';
import { createForm } from '../../forms/createForm';
import { formatNumber } from '../../models/formatNumber';
import type { LibraryTranslations } from '../../provider/useLibrary';
import { type Cents, type Dollars, dollarsToCents } from '../../utils/money';

export interface CardLimitIncreaseValues {
  /** Limits that the member may increase. */
  limitsEnabled: CardLimitType[];
  posLimit: Cents | null;
  atmLimit: Cents | null;
}

/** Highest limits that members can set without contacting the institution. */
export interface MaximumLimits {
  atm?: Dollars;
  pos?: Dollars;
}

const initialValues: CardLimitIncreaseValues = { limitsEnabled: [], posLimit: null, atmLimit: null };

export const cardLimitIncreaseForm = createForm({ initialValues });

/** Returns a schema that requires at least one limit to increase, and none to decrease. */
export function createCardLimitValidationSchema(
  translations: LibraryTranslations,
  maximums: MaximumLimits,
  { atm_limit, pos_limit }: CardLimitsRecord,
) {
  const translate = (id: string, english: string, values?: Record<string, string>) =>
    translations.getString(id, values, english);

  const createRule = (type: CardLimitType, current: Cents, maximum: Dollars | undefined) => {
    const limit = formatNumber(maximum ?? 0);
    return (
      number()
        .nullable()
        .integer(translate('card-limits-error-integer', 'Amount must be a whole number.'))
        // Not `positive()`, because a later `min()` replaces that rule in yup.
        .test(
          'above zero',
          translate('card-limits-error-positive', 'Amount must be positive.'),
          (amount) => typeof amount !== 'number' || amount > 0,
        )
        .min(current, translate('card-limits-error-min', 'Limit cannot be decreased.'))
        // A current limit above its maximum stays valid, so that the other limit can be increased.
        .max(
          maximum === undefined ? Number.POSITIVE_INFINITY : Math.max(current, dollarsToCents(maximum)),
          translate('card-limits-error-max', `Maximum amount of ${limit}.`, { limit }),
        )
        .when('limitsEnabled', ([enabled], rule) =>
          enabled.includes(type) ? rule.required(translate('card-limits-error-required', 'Amount required.')) : rule,
        )
    );
  };

  const stored = { atmLimit: atm_limit, posLimit: pos_limit };
  return object({
    limitsEnabled: array()
      .of(string().oneOf(Object.values(CARD_LIMIT_TYPE)).required())
      .required(),
    atmLimit: createRule(CARD_LIMIT_TYPE.ATM, atm_limit ?? 0, maximums.atm),
    posLimit: createRule(CARD_LIMIT_TYPE.POS, pos_limit ?? 0, maximums.pos),
  }).test('at-least-one', ({ limitsEnabled, ...limits }, { createError }) => {
    const isUnchanged = limitsEnabled.length > 0 && limitsEnabled.every((type) => limits[type] === stored[type]);
    const message = translate('card-limits-error-at-least-one', 'Please enter an updated amount.');
    return isUnchanged ? createError({ path: 'limitsEnabled', message }) : true;
  });
}
