import { registerRootComponent } from 'expo';
import { useState } from 'react';
import { FlatList, Text, View } from 'react-native';

interface Row {
  id: string;
  name?: string;
  description?: string;
  settled_at?: string;
  amount?: number;
  balances?: { primary: number };
}

declare global {
  interface Window {
    /** Asks the bank and lists what it tells. */
    list(address: string, headers: Record<string, string>): Promise<void>;
  }
}

const ROW_HEIGHT = 60;

function getItemLayout(_rows: unknown, index: number) {
  return { length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index };
}

let show: (rows: Row[]) => void;

function drawRow({ item }: { item: Row }) {
  return (
    <View style={{ height: ROW_HEIGHT }}>
      <Text>{item.name ?? item.description}</Text>
      <Text testID="amount">${(item.balances?.primary ?? item.amount ?? 0) / 100}</Text>
      <Text>{item.settled_at}</Text>
    </View>
  );
}

function Page() {
  const [rows, setRows] = useState<Row[]>([]);
  show = setRows;
  return (
    <FlatList testID="list" data={rows} renderItem={drawRow} getItemLayout={getItemLayout} style={{ height: '100%' }} />
  );
}

window.list = async (address, headers) => {
  const reply = await fetch(address, { headers });
  const { accounts, transactions } = await reply.json();
  show(accounts ?? transactions);
};

registerRootComponent(Page);
