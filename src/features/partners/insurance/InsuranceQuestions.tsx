/*
 * Collects the answers about a home and passes them on in one object when the member continues.
 * The chosen property type controls both the visible questions and the checks: renters see three
 * statements, while others see six and a field for the area. Everything stays in local state until
 * `submit` finds the required answers.
 */
import { useState } from 'react';
import { INSURANCE_TYPES, RENTERS } from '@/api/constants';
import { useL10n } from '@/l10n';
import type { InsuranceAnswers } from '@/store/thunks/writes';
import { Button } from '@/ui/buttons/Button';
import { MultipleSelectList } from '@/ui/inputs/pickers/MultipleSelectList';
import { VTextInput } from '@/ui/inputs/VTextInput';
import { FormScreen } from '@/ui/screens/FormScreen';
import { kebabify } from '@/ui/text/kebabify';
import { TextComponent } from '@/ui/text/TextComponent';
import { Notice } from '../wizards/Notice';
import { Step } from '../wizards/Step';

/**
 * The keys become fields of the submitted answers and also form the translation keys, so renaming
 * one affects both.
 */
const STATEMENTS = [
  { key: 'fireAlarm', title: 'It has a fire alarm' },
  { key: 'burglarAlarm', title: 'It has a burglar alarm' },
  { key: 'dogBitingHistory', title: 'Dog with a biting history' },
];

const OWNERS_STATEMENTS = [
  { key: 'primaryHome', title: 'It is my primary home' },
  { key: 'singleFamily', title: 'It is a single family property' },
  { key: 'mortgage', title: 'I have a mortgage' },
];

/**
 * Has an entry for each statement of both lists, so that one the member never touched is submitted
 * as `false` instead of being absent. A new statement needs an entry here too.
 */
const NOTHING_TICKED = {
  fireAlarm: false,
  burglarAlarm: false,
  dogBitingHistory: false,
  primaryHome: false,
  singleFamily: false,
  mortgage: false,
};

/** Questions about the home that determine the price. Owners answer more of them than renters. */
export function InsuranceQuestions({ transitionTo }: { transitionTo(answers: InsuranceAnswers): void }) {
  const { t } = useL10n();
  // Undefined until the member chooses, so that neither type is assumed.
  const [type, setType] = useState<string>();
  const [ticked, setTicked] = useState(NOTHING_TICKED);
  const [squareFeet, setSquareFeet] = useState('');
  const [error, setError] = useState<string>();
  // Also false before a choice, which means that the page starts with the owners' questions.
  const isRental = type === RENTERS;
  const squareFeetLabel = t('insurance-label-square-feet', 'How many square feet is your home?');
  const translate = (options: readonly { key: string; title: string }[]) =>
    options.map(({ key, title }) => ({ key, title: t(`insurance-option-${kebabify(key)}`, title) }));

  // Removes the error, since it may no longer apply to the new type. Ticks and the area are kept,
  // so switching back and forth loses nothing.
  const chooseType = (chosen: string) => {
    setType(chosen);
    setError(undefined);
  };
  // Reports one problem at a time, starting with the type, because the type decides whether the
  // area is required.
  const submit = () => {
    if (!type) {
      setError(t('insurance-error-property-type', 'You must select the type of property.'));
    } else if (!isRental && !squareFeet) {
      setError(t('insurance-error-square-feet', 'You must enter the square feet of your dwelling.'));
    } else {
      // The area is passed on as the text that was typed, not as a number.
      transitionTo({ type, squareFeet, ...ticked });
    }
  };
  // The error is in the footer next to the button, where it is visible however far the questions
  // are scrolled.
  const footer = (
    <>
      {error && <Notice isError text={error} />}
      <Button label={t('insurance-button-continue', 'Continue')} onPress={submit} />
    </>
  );
  return (
    <FormScreen footer={footer} keyboardShouldPersistTaps="handled">
      <Step iconName="home" headerText={t('insurance-title-property-type', 'Do you rent or own?')}>
        <MultipleSelectList iconRight options={translate(INSURANCE_TYPES)} data={type} onChange={chooseType} />
      </Step>
      <Step iconName="message-square" headerText={t('insurance-title-home', 'Tell us more about your home')}>
        <TextComponent p1>{t('insurance-description-home', 'Please select all that apply')}</TextComponent>
        <MultipleSelectList
          multiple
          iconRight
          options={translate(isRental ? STATEMENTS : [...STATEMENTS, ...OWNERS_STATEMENTS])}
          data={ticked}
          onChange={(selection) => setTicked((known) => ({ ...known, ...selection }))}
        />
        {!isRental && (
          <>
            <TextComponent label>{squareFeetLabel}</TextComponent>
            <VTextInput
              label={squareFeetLabel}
              keyboardType="number-pad"
              returnKeyType="done"
              value={squareFeet}
              onChangeText={setSquareFeet}
            />
          </>
        )}
      </Step>
    </FormScreen>
  );
}
