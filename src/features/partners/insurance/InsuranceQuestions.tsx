import { useState } from 'react';
import { INSURANCE_TYPES, RENTERS } from '@/api/constants';
import type { InsuranceAnswers } from '@/store/thunks/writes';
import { Button } from '@/ui/buttons/Button';
import { MultipleSelectList } from '@/ui/inputs/pickers/MultipleSelectList';
import { VTextInput } from '@/ui/inputs/VTextInput';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { Notice } from '../wizards/Notice';
import { Step } from '../wizards/Step';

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

const NOTHING_TICKED = {
  fireAlarm: false,
  burglarAlarm: false,
  dogBitingHistory: false,
  primaryHome: false,
  singleFamily: false,
  mortgage: false,
};

const SQUARE_FEET = 'How many square feet is your home?';

/** What the price of an insurance depends on. Owners are asked more than tenants. */
export function InsuranceQuestions({ transitionTo }: { transitionTo(answers: InsuranceAnswers): void }) {
  const [type, setType] = useState<string>();
  const [ticked, setTicked] = useState(NOTHING_TICKED);
  const [squareFeet, setSquareFeet] = useState('');
  const [error, setError] = useState<string>();
  const isRental = type === RENTERS;

  const chooseType = (chosen: string) => {
    setType(chosen);
    setError(undefined);
  };
  const submit = () => {
    if (!type) {
      setError('You must select the type of property.');
    } else if (!isRental && !squareFeet) {
      setError('You must enter the square feet of your dwelling.');
    } else {
      transitionTo({ type, squareFeet, ...ticked });
    }
  };
  const footer = (
    <>
      {error && <Notice isError text={error} />}
      <Button label="Continue" onPress={submit} />
    </>
  );
  return (
    <FormScreen footer={footer} keyboardShouldPersistTaps="handled">
      <Step iconName="home" headerText="Do you rent or own?">
        <MultipleSelectList iconRight options={INSURANCE_TYPES} data={type} onChange={chooseType} />
      </Step>
      <Step iconName="message-square" headerText="Tell us more about your home">
        <TextComponent p1>Please select all that apply</TextComponent>
        <MultipleSelectList
          multiple
          iconRight
          options={isRental ? STATEMENTS : [...STATEMENTS, ...OWNERS_STATEMENTS]}
          data={ticked}
          onChange={(selection) => setTicked((known) => ({ ...known, ...selection }))}
        />
        {!isRental && (
          <>
            <TextComponent label>{SQUARE_FEET}</TextComponent>
            <VTextInput
              label={SQUARE_FEET}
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
