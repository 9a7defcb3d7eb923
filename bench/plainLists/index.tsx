/*
 * Shows a fetched list of records in a plain way, as a baseline for the app's lists. A call on the
 * window navigates from an empty home screen to the list screen, whose parameters say what to
 * fetch and with which headers. The reply fills the rows, and a fixed row height spares the list
 * from measuring them.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { useEffect, useState } from 'react';
import { FlatList, Text, View } from 'react-native';

interface Row {
  id: string;
  name?: string;
  description?: string;
  query?: string;
  body?: string;
  settled_at?: string;
  amount?: number;
  balances?: { primary: number };
}

declare global {
  interface Window {
    /** Opens a screen that fetches the URL and lists the returned records. */
    list(address: string, headers: Record<string, string>): void;
  }
}

/**
 * Used for both the computed layout and the drawn rows. If the two differed, scroll positions
 * would be wrong.
 */
const ROW_HEIGHT = 60;

function getItemLayout(_rows: unknown, index: number) {
  return { length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index };
}

/**
 * Takes the first text field that is present. Amounts are divided by 100, so 1250 is shown as
 * $12.5.
 */
function renderRow({ item }: { item: Row }) {
  return (
    <View style={{ height: ROW_HEIGHT }}>
      <Text>{item.name ?? item.description ?? item.query ?? item.body}</Text>
      <Text testID="amount">${(item.balances?.primary ?? item.amount ?? 0) / 100}</Text>
      <Text>{item.settled_at}</Text>
    </View>
  );
}

interface Request {
  address: string;
  headers: Record<string, string>;
}

type Screens = { Home: undefined; List: Request };

const Stack = createNativeStackNavigator<Screens>();
const navigation = createNavigationContainerRef<Screens>();

function List({ route }: { route: { params: Request } }) {
  const { address, headers } = route.params;
  const [rows, setRows] = useState<Row[]>([]);
  useEffect(() => {
    const ask = async () => {
      const reply = await fetch(address, { headers });
      // Finds the rows without knowing their key: for a reply such as { total: 2, items: [a, b] },
      // the values are 2 and the array, and only the array remains. Without an array, the list
      // stays empty.
      const lists: Row[][] = Object.values(await reply.json()).filter(Array.isArray);
      setRows(lists[0] ?? []);
    };
    ask();
  }, [address, headers]);
  return (
    <FlatList
      testID="list"
      data={rows}
      renderItem={renderRow}
      getItemLayout={getItemLayout}
      style={{ height: '100%' }}
    />
  );
}

function Application() {
  return (
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Home" component={View} />
        <Stack.Screen name="List" component={List} />
      </Stack.Navigator>
    </NavigationContainer>
  );
}

// Works only once the container is mounted, because the ref has no navigator before that.
window.list = (address, headers) => navigation.navigate('List', { address, headers });

registerRootComponent(Application);
