import { useEffect } from 'react';
import { ScrollView, Text } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';
import type { DrawnState } from './stores';

const ROWS = 200;

interface TransactionListProps {
  /** Called after each render of a row. */
  onDraw: () => void;
}

function Row({ id, onDraw }: TransactionListProps & { id: string }) {
  const transaction = useSelector(({ transactions }: DrawnState) => transactions.byId[id]);
  useEffect(onDraw);
  return <Text>{transaction?.description}</Text>;
}

/** The newest transactions. As in the app's lists, each row selects its own record by id. */
export function TransactionList({ onDraw }: TransactionListProps) {
  const ids = useSelector(({ transactions }: DrawnState) => Object.keys(transactions.byId).slice(-ROWS), shallowEqual);
  return (
    <ScrollView>
      {ids.map((id) => (
        <Row key={id} id={id} onDraw={onDraw} />
      ))}
    </ScrollView>
  );
}
