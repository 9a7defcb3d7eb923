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
import { Page, Specimen } from '../Specimen';

const REASONS = ['Purchase of a home', 'Family support', 'Payment for goods and services from abroad'];

function Rows({ children }: PropsWithChildren) {
  return (
    <View>
      {Children.toArray(children).map((row, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows stay where they are
        <Fragment key={index}>
          {index > 0 && <ItemSeparator style={{ marginVertical: 20 }} />}
          {row}
        </Fragment>
      ))}
    </View>
  );
}

/** The selectors that come in every look, with and without a choice. */
function useSelectors(selectorType: 'dropdown' | 'floatingLabel' | 'simpleInput') {
  const [firstAccount] = useAccounts();
  const [source, setSource] = useState<string>();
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
      {useSelectors('dropdown')}
      <Memo title="Memo" placeholder="Optional" value={memo} handleChange={setMemo} />
    </Rows>
  );
}

function BoxSelectors() {
  return <View>{useSelectors('floatingLabel')}</View>;
}

function SimpleSelectors() {
  return useSelectors('simpleInput');
}

/** Those that look the same everywhere. */
function OtherAccounts() {
  const [chosen, setChosen] = useState<Record<string, string>>({});
  const choose = (field: string) => ({
    selected: chosen[field],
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
      <Specimen name="Selectors as rows">
        <RowSelectors />
      </Specimen>
      <Specimen name="Selectors as fields">
        <BoxSelectors />
      </Specimen>
      <Specimen name="Selectors as plain boxes">
        <SimpleSelectors />
      </Specimen>
      <Specimen name="Other accounts">
        <OtherAccounts />
      </Specimen>
    </Page>
  );
}
