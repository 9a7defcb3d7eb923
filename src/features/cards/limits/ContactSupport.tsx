/*
 * Tells the member which amounts need a call to Support, naming only the kinds of limit that the
 * card offers. The amounts come from the institution's configured maximums.
 */
import { useL10n } from '@/l10n';
import { TextComponent } from '@/ui/text/TextComponent';
import { useCardMaximumLimits } from './useCardLimitIncreaseFeatures';

interface ContactSupportProps {
  canIncreaseAtmLimit: boolean;
  canIncreasePosLimit: boolean;
}

/** Text that refers the member to Support for limits above the maximum. */
export function ContactSupport({ canIncreaseAtmLimit, canIncreasePosLimit }: ContactSupportProps) {
  const { t } = useL10n();
  const maximums = useCardMaximumLimits();
  const { atm, pos } = maximums;
  // Passes the maximums along for translated texts, while the English text already contains them.
  const explain = (kind: string, english: string) =>
    t(`card-controls-disclaimer-increase-card-limits-past-maximum-${kind}`, english, maximums);
  // The text for both limits is the default, and the branches below replace it if exactly one
  // limit can be raised. With only the spending limit and a maximum of 5000, it reads "over
  // $5000".
  let text = explain(
    'atm-and-pos',
    `Contact Support to request a spending limit over $${pos} or an ATM withdrawal limit over $${atm}.`,
  );
  if (canIncreaseAtmLimit && !canIncreasePosLimit) {
    text = explain('atm', `Contact Support to request an ATM withdrawal limit over $${atm}.`);
  } else if (canIncreasePosLimit && !canIncreaseAtmLimit) {
    text = explain('pos', `Contact Support to request a spending limit over $${pos}.`);
  }
  return (
    <TextComponent p3 mediumGrey>
      {text}
    </TextComponent>
  );
}
