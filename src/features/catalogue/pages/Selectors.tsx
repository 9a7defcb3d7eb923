/*
 * Shows the selectors in several looks, each working on state of its own rather than on a real
 * form. `useExampleSelectors` keeps the choices and returns five elements for the look it is
 * given, and the components that call it only arrange that array. As each call has separate state,
 * a choice in one look leaves the others unchanged. The account selectors without a look share one
 * record, in which each has its own key.
 */
import { Children, Fragment, type PropsWithChildren, useState } from 'react';
import { View } from 'react-native';
import { useAccounts } from '@/library';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import {
  Memo,
  SelectBillPaySourceAccount,
  SelectDate,
  SelectDepositDestinationAccount,
  SelectFrequency,
  SelectInternalSourceAccount,
  SelectLoanDestinationAccount,
  SelectTransferDestinationAccount,
  SelectTransferSourceAccount,
  WireReasonSelector,
} from '@/ui/selectors';
import { ComponentExample, Page } from '../ComponentExample';

/**
 * The third reason is the longest and is chosen from the start, which shows how each look deals
 * with a long text.
 */
const REASONS = ['Purchase of a home', 'Family support', 'Payment for goods and services from abroad'];

/**
 * `Children.toArray` flattens nested arrays and drops empty children such as null or false. The
 * array of five selectors and the `Memo` after it therefore become six rows with five separators.
 * Mapping over the unflattened children would put a single separator between the whole array and
 * the memo.
 */
function Rows({ children }: PropsWithChildren) {
  return (
    <View>
      {Children.toArray(children).map((row, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the order of the rows never changes
        <Fragment key={index}>
          {index > 0 && <ItemSeparator style={{ marginVertical: 20 }} />}
          {row}
        </Fragment>
      ))}
    </View>
  );
}

/** Returns an example of each selector that supports `selectorType`. */
function useExampleSelectors(selectorType: 'dropdown' | 'floatingLabel' | 'simpleInput') {
  const [firstAccount] = useAccounts();
  // Stays undefined until the user chooses, so that `source ?? firstAccount?.id` is worked out at
  // each render. Used as the initial state instead, the id would be missing for good if the
  // accounts arrived after the first render.
  const [source, setSource] = useState<string>();
  // The empty string means that nothing is chosen, and the selector shows its error until that
  // changes.
  const [destination, setDestination] = useState('');
  const [day, setDay] = useState<string>();
  const [frequency, setFrequency] = useState('EVERY_TWO_WEEKS');
  const [reason, setReason] = useState(REASONS[2]);
  return [
    <SelectTransferSourceAccount
      key="source"
      selectorType={selectorType}
      selected={source ?? firstAccount?.id}
      onSelect={setSource}
    />,
    <SelectTransferDestinationAccount
      key="destination"
      selectorType={selectorType}
      selected={destination}
      error={destination ? undefined : 'Please choose where the money is to go'}
      onSelect={setDestination}
    />,
    <SelectDate key="date" disallowWeekends selectorType={selectorType} date={day} onSelect={setDay} />,
    <SelectFrequency key="frequency" selectorType={selectorType} choice={frequency} onSelect={setFrequency} />,
    <WireReasonSelector
      key="reason"
      selectorType={selectorType}
      label="Reason"
      placeholder="Choose"
      wireReasons={REASONS}
      selected={reason}
      onSelect={setReason}
    />,
  ];
}

function RowSelectors() {
  const [memo, setMemo] = useState('');
  return (
    <Rows>
      {useExampleSelectors('dropdown')}
      <Memo title="Memo" placeholder="Optional" value={memo} handleChange={setMemo} />
    </Rows>
  );
}

function BoxSelectors() {
  return <View>{useExampleSelectors('floatingLabel')}</View>;
}

function SimpleSelectors() {
  // A component may return an array, but React then needs a key on each element, which is why the
  // hook sets them.
  return useExampleSelectors('simpleInput');
}

/** Account selectors that don't support `selectorType`. */
function OtherAccountsExample() {
  const [chosen, setChosen] = useState<Record<string, string>>({});
  // Builds the props for one field: `choose('loan')` reads `chosen.loan`, which is undefined
  // before the first choice.
  const choose = (field: string) => ({
    selected: chosen[field],
    // The spread keeps the other fields: choosing `a1` for `loan` turns `{ bills: 'b2' }` into `{
    // bills: 'b2', loan: 'a1' }`.
    onSelect: (accountId: string) => setChosen({ ...chosen, [field]: accountId }),
  });
  return (
    <Rows>
      <SelectBillPaySourceAccount {...choose('bills')} />
      <SelectDepositDestinationAccount {...choose('deposit')} />
      <SelectLoanDestinationAccount {...choose('loan')} />
      <SelectInternalSourceAccount {...choose('internal')} />
    </Rows>
  );
}

export function Selectors() {
  return (
    <Page>
      <ComponentExample name="Selectors as rows">
        <RowSelectors />
      </ComponentExample>
      <ComponentExample name="Selectors as fields">
        <BoxSelectors />
      </ComponentExample>
      <ComponentExample name="Selectors as plain boxes">
        <SimpleSelectors />
      </ComponentExample>
      <ComponentExample name="Other accounts">
        <OtherAccountsExample />
      </ComponentExample>
    </Page>
  );
}
