/*
 * Catalogue page for controls that choose something: checkboxes, radio buttons, dropdowns,
 * weekdays, filters and tags. The controls get their value from outside, so examples that should
 * react to a press keep it in `useState`, mostly in small components of their own. A change there
 * renders only that example again and not the whole page. Examples of a fixed state, such as an
 * error, get a handler that does nothing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MultiSelect } from '@/ui/design-system/MultiSelect';
import { Overlay } from '@/ui/design-system/Overlay';
import { Checkbox } from '@/ui/inputs/choices/Checkbox';
import { CompactDropdown } from '@/ui/inputs/choices/CompactDropdown';
import { Dropdown } from '@/ui/inputs/choices/Dropdown';
import { FilledCheckbox } from '@/ui/inputs/choices/FilledCheckbox';
import { FilterBar } from '@/ui/inputs/choices/FilterBar';
import { MulitWeekdaySelect } from '@/ui/inputs/choices/MultiWeekdaySelect';
import { RadioButton } from '@/ui/inputs/choices/RadioButton';
import { RadioButtons } from '@/ui/inputs/choices/RadioButtons';
import { TextInputButton } from '@/ui/inputs/choices/TextInputButton';
import { ComponentExample, ExampleRow, Page } from '../ComponentExample';

/**
 * Options for the dropdowns. The `value` is what the state holds, while the `label` is what the
 * member reads.
 */
const FREQUENCIES = [
  { value: 'once', label: 'Once' },
  { value: 'weekly', label: 'Every week' },
  { value: 'fortnightly', label: 'Every two weeks' },
  { value: 'monthly', label: 'Every month' },
  { value: 'yearly', label: 'Every year' },
];
/**
 * Reuses the values with other labels, numbered from 1: `once` becomes "Department 1" and `yearly`
 * "Department 5".
 */
const EXAMPLE_OPTIONS = FREQUENCIES.map(({ value }, index) => ({ value, label: `Department ${index + 1}` }));
/**
 * The last option has no description, to show that layout too. The example with an error takes
 * only the first two.
 */
const DELIVERIES = [
  { id: 'mail', label: 'By mail', description: 'In 7 to 10 business days' },
  { id: 'courier', label: 'By courier', description: 'The day after tomorrow, for $25.00' },
  { id: 'branch', label: 'At a branch' },
];
/**
 * Account names by id. `TagsExample` starts with them and returns to them, so they must not be
 * changed in place.
 */
const ACCOUNTS = { checking: 'Everyday Checking', savings: 'Rainy Day Savings', loan: 'Car Loan' };

function doNothing(): void {}

/**
 * Each dropdown has its own state, so a choice in one leaves the others alone. The third has
 * neither a value nor a working handler and therefore keeps showing its error.
 */
function DropdownsExample() {
  // Null stands for no choice yet, so this dropdown starts empty, while the next one starts with
  // "Every month".
  const [frequency, setFrequency] = useState<string | null>(null);
  const [other, setOther] = useState<string | null>('monthly');
  // The value `once` belongs to "Department 1" in these options.
  const [department, setDepartment] = useState<string | null>('once');
  return (
    <>
      <Dropdown label="Frequency" items={FREQUENCIES} value={frequency} onChangeValue={setFrequency} />
      <Dropdown label="Repeats" items={FREQUENCIES} value={other} onChangeValue={setOther} />
      <Dropdown
        label="Ends"
        items={FREQUENCIES}
        onChangeValue={doNothing}
        error="Please choose how often the money is to be sent"
      />
      <ExampleRow>
        <CompactDropdown items={EXAMPLE_OPTIONS} value={department} onChangeValue={setDepartment} />
      </ExampleRow>
    </>
  );
}

/**
 * Days are given as numbers. Two are selected at the start and two others are disabled, so the
 * example shows three states at once: selected, free and disabled.
 */
function WeekdaysExample() {
  const [weekdays, setWeekdays] = useState([0, 2]);
  return (
    <MulitWeekdaySelect
      title="On these days"
      selectedWeekdays={weekdays}
      disabledWeekdays={[5, 6]}
      onUpdateWeekdays={setWeekdays}
    />
  );
}

/**
 * Rendered twice, with and without the icon. Each instance has its own state, so choosing a year
 * in one doesn't affect the other.
 */
function FiltersExample({ hideIcon }: { hideIcon?: boolean }) {
  const [chosen, setChosen] = useState('2024');
  // `selected` is derived from the one chosen year in each render, so exactly one option is
  // selected. After a press on 2023, the state is "2023" and 2024 is no longer selected.
  const options = ['2024', '2023', '2022'].map((year) => ({ key: year, name: year, selected: year === chosen }));
  return <FilterBar options={options} toggleFilterSelection={({ key }) => setChosen(key)} hideIcon={hideIcon} />;
}

/**
 * Removing a tag builds a new record without its id: without `savings`, `checking` and `loan`
 * remain in their order. Pressing the field brings all three back, so the example can be used
 * again after the last tag is gone.
 */
function TagsExample() {
  // The type is wider than that of `ACCOUNTS`, because a record with removed accounts no longer
  // has all its keys.
  const [accounts, setAccounts] = useState<Record<string, string>>(ACCOUNTS);
  return (
    <MultiSelect
      showCaret
      label="Accounts"
      selectedOptions={accounts}
      onPress={() => setAccounts(ACCOUNTS)}
      onRemoveOption={(removed) =>
        setAccounts(Object.fromEntries(Object.entries(accounts).filter(([id]) => id !== removed)))
      }
    />
  );
}

/**
 * The example with the dropdowns is raised with `isAbove`, since later examples would otherwise be
 * painted over an open list. The checkboxes have fixed values and don't change when pressed.
 */
export function Choices() {
  // Belongs to the first group of radio buttons only. The second has no selection, so that its
  // error makes sense.
  const [delivery, setDelivery] = useState('mail');
  return (
    <Page>
      <ComponentExample name="Checkbox">
        <View style={styles.rows}>
          <Checkbox label="Send me a copy" onChange={doNothing} />
          <Checkbox selected label="I have read the agreement and accept it for all my accounts" onChange={doNothing} />
          <Checkbox label="With an error" error="Please accept the agreement" onChange={doNothing} />
          <Checkbox disabled label="Disabled" onChange={doNothing} />
          <Checkbox isMultiSelect={false} label="One of several" onChange={doNothing} />
          <Checkbox isMultiSelect={false} selected label="One of several, chosen" onChange={doNothing} />
        </View>
      </ComponentExample>
      <ComponentExample name="RadioButtons">
        <RadioButtons options={DELIVERIES} selected={delivery} onChange={setDelivery} />
        <RadioButtons options={DELIVERIES.slice(0, 2)} error="Please choose a delivery" onChange={doNothing} />
      </ComponentExample>
      <ComponentExample name="RadioButton and FilledCheckbox">
        <ExampleRow>
          <RadioButton isSelected={false} />
          <RadioButton isSelected />
          <RadioButton isSelected={false} error />
          <FilledCheckbox active={false} />
          <FilledCheckbox active />
          <FilledCheckbox active disabled />
        </ExampleRow>
      </ComponentExample>
      <ComponentExample isAbove name="Dropdown and CompactDropdown">
        <DropdownsExample />
      </ComponentExample>
      <ComponentExample name="TextInputButton">
        <TextInputButton label="From account" icon="chevron-down" onPress={doNothing} />
        <TextInputButton
          label="From account"
          value="Everyday Checking ··4821"
          icon="chevron-down"
          onPress={doNothing}
        />
        <TextInputButton label="Date" icon="calendar" error="Please choose a date" onPress={doNothing} />
      </ComponentExample>
      <ComponentExample name="MulitWeekdaySelect">
        <WeekdaysExample />
      </ComponentExample>
      <ComponentExample name="FilterBar">
        <FiltersExample />
        <FiltersExample hideIcon />
      </ComponentExample>
      <ComponentExample name="MultiSelect">
        <TagsExample />
        <MultiSelect
          label="Users"
          error="Please choose a user"
          selectedOptions={{}}
          onPress={doNothing}
          onRemoveOption={doNothing}
        />
      </ComponentExample>
      <ComponentExample name="Overlay">
        <Overlay isDisabled>
          <Checkbox selected label="Out of reach for now" onChange={doNothing} />
        </Overlay>
      </ComponentExample>
    </Page>
  );
}

/**
 * Separates the checkboxes by 24 points, twice the usual gap of 12 within an example.
 */
const styles = StyleSheet.create({ rows: { gap: 24 } });
