import { StyleSheet, type TextInputProps, View } from 'react-native';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { useIsLargeText, useLimitedSize } from '@/ui/inputs/textScale';
import { KATextInput } from '@/ui/keyboard';
import { FormScreen } from '@/ui/screens/FormScreen';
import { Notice } from '../wizards/Notice';
import type { CardFormValue, CardTexts } from './cardForm';

interface CreditCardFormProps {
  card: CardFormValue;
  /** Called once per changed field. The parent must merge them, because autofill changes several before a re-render. */
  onType(typed: Partial<CardTexts>): void;
  submitButtonText: string;
  onSubmit(): void;
  /** Explains when the card will be charged. */
  tip?: string;
  error?: string;
}

/** Keeps the keyboard from learning the card number. */
const FIELD = { keyboardType: 'number-pad', autoCorrect: false, spellCheck: false } satisfies TextInputProps;

/** Maximum font scale of the card number. A larger number wouldn't fit on a small phone. */
const LARGEST_SCALE = 1.3;

/** Form for a payment card. The parent keeps the card in memory only, and only until it is linked. */
export function CreditCardForm({ card, onType, submitButtonText, onSubmit, tip, error }: CreditCardFormProps) {
  const { t } = useL10n();
  const isLarge = useIsLargeText();
  const numberSize = useLimitedSize(16, LARGEST_SCALE);
  const { valid, values, status } = card;
  const faults = (['number', 'expiry', 'cvc'] as const)
    .filter((field) => status[field] === 'invalid')
    .map((field) => t(`credit-card-error-${field}`, `The credit card ${field} is invalid.`))
    .join(' ');
  return (
    <FormScreen
      keyboardShouldPersistTaps="handled"
      footer={<Button label={submitButtonText} disabled={!valid} onPress={onSubmit} />}
    >
      <View style={styles.fields}>
        <KATextInput
          {...FIELD}
          label={t('credit-card-label-number', 'CARD NUMBER')}
          placeholder="1234 5678 1234 5678"
          autoComplete="cc-number"
          value={values.number}
          style={{ fontSize: numberSize }}
          onChangeText={(number) => onType({ number })}
        />
        <View style={[styles.row, isLarge && styles.stacked]}>
          <View style={!isLarge && styles.half}>
            <KATextInput
              {...FIELD}
              label={t('credit-card-label-expiry', 'EXPIRY')}
              placeholder={t('credit-card-placeholder-expiry', 'MM/YY')}
              autoComplete="cc-exp"
              value={values.expiry}
              onChangeText={(expiry) => onType({ expiry })}
            />
          </View>
          <View style={!isLarge && styles.half}>
            <KATextInput
              {...FIELD}
              label="CVC/CVV"
              placeholder="CVC"
              autoComplete="cc-csc"
              value={values.cvc}
              onChangeText={(cvc) => onType({ cvc })}
            />
          </View>
        </View>
      </View>
      {(faults || error) && <Notice isError text={faults || String(error)} />}
      {tip && <Notice text={tip} />}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  fields: { marginTop: 12 },
  row: { flexDirection: 'row', gap: 12 },
  stacked: { flexDirection: 'column', gap: 0 },
  half: { flex: 1 },
});
