/*
 * Shows the drawers of the UI library on one catalogue page, with sample data and callbacks that
 * mostly do nothing. For drawers that slide in, a hook takes the configuration and returns a
 * controller, and a button calls its open function. The header, the rows, the option list and the
 * body of the confirmation are drawn straight into the page, so they can be seen without opening
 * anything. The custom drawer also reports back: its page emits an event, a hook gathers the
 * events in state, and the example prints them.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMiSnap } from '@/features/deposits';
import { Button } from '@/ui/buttons/Button';
import {
  ConfirmationDrawer,
  type DrawerController,
  type DrawerScreenDescriptor,
  type DrawerScreenProps,
  OptionList,
  OptionRow,
  useAccountSelectionDrawer,
  useCardSelectionDrawer,
  useDetailsDrawer,
  useDrawer,
  useLinkDrawer,
  useOptionDrawer,
  useSelectionDrawer,
  useSimpleConfirmationDrawer,
} from '@/ui/drawers';
import { DrawerHeader } from '@/ui/drawers/frame';
import { usePickFile } from '@/ui/photos/usePickFile';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { ComponentExample, Page } from '../ComponentExample';

/**
 * The index runs from 0 to 39, so the ids are the strings '1' to '40' and the values "Branch 1" to
 * "Branch 40".
 */
const BRANCHES = Array.from({ length: 40 }, (_, index) => ({ id: String(index + 1), value: `Branch ${index + 1}` }));
/**
 * Only the first option has a label, so both forms of a row can be compared. The option drawer and
 * the OptionList on the page share this list.
 */
const OPTIONS = [
  { id: 'now', title: 'Send it now', description: 'The money leaves your account today.', label: 'Free' },
  { id: 'later', title: 'Send it later', description: 'Choose a day within the next year.' },
];
/**
 * Each entry tries another form of content: a highlighted amount, a subtitle, a long number, a web
 * address and a longer sentence.
 */
const DETAILS = [
  { title: 'Amount', detail: '$250.00', highlightDetail: true },
  { title: 'To', detail: 'Birch & Sons', subtitle: 'Checking ··4821' },
  { title: 'Account number', detail: '4410023825441' },
  { title: 'Agreement', detail: 'https://mapleriver.example/wires' },
  { title: 'Memo', detail: 'Syrup for the harvest festival, 40 bottles' },
];

/**
 * Given to components that take a callback, so that pressing them changes nothing on this page.
 */
function doNothing(): void {}

/**
 * Receives emit and close from the drawer that shows it, so it needs no reference to the
 * controller that opened it.
 */
function ExampleDrawerPage({ emit, close }: DrawerScreenProps) {
  const choose = () => {
    // The event goes out while the page is still open, so listeners get the choice before the
    // drawer begins to close.
    emit('choose', { tree: 'maple' });
    close();
  };
  return (
    <View style={styles.page}>
      <TextComponent>The sheet is as tall as its page.</TextComponent>
      <Button label="Choose maple" onPress={choose} />
    </View>
  );
}

/**
 * Declared outside the components, so the descriptor stays the same object on each render,
 * although the array around it in CustomDrawerExample is new each time.
 */
const MAPLE: DrawerScreenDescriptor = { routeName: 'Maple', component: ExampleDrawerPage, title: 'Trees' };

/**
 * Returns one line of text per event, oldest first. Lines are appended and never removed or
 * reordered, which is what makes the index a valid key where they are listed.
 */
function useEvents(drawer: DrawerController): string[] {
  const [events, setEvents] = useState<string[]>([]);
  // Each event causes a new render. Subscribing in an effect that depends on the controller keeps
  // those renders from adding listeners as long as the controller stays the same object.
  useEffect(() => {
    for (const name of ['choose', 'cancel', 'close']) {
      // The updater form builds on the latest list, so two events that arrive before the next
      // render are both kept. A payload is added as JSON: 'choose' with { tree: 'maple' } becomes
      // 'choose {"tree":"maple"}', while an event without a payload leaves just its name.
      drawer.on(name, (payload) =>
        setEvents((before) => [...before, payload === undefined ? name : `${name} ${JSON.stringify(payload)}`]),
      );
    }
  }, [drawer]);
  return events;
}

function CustomDrawerExample() {
  // The button and the event log have to use the same controller, otherwise the log would listen
  // to a drawer that is never opened.
  const drawer = useDrawer([MAPLE]);
  const events = useEvents(drawer);
  return (
    <>
      <Button label="Open drawer" onPress={drawer.open} />
      <TextComponent p2 mediumGrey>
        Its events
      </TextComponent>
      <View testID="drawer-events">
        {events.map((event, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: events are only appended
          <TextComponent key={index}>{event}</TextComponent>
        ))}
      </View>
    </>
  );
}

function ReadyMadeDrawers() {
  // '3' is the id of "Branch 3" in BRANCHES. What onSelect delivers is stored here and handed back
  // as the choice, so the drawer shows the last selection when it is opened again.
  const [branch, setBranch] = useState('3');
  const selection = useSelectionDrawer({ title: 'Branch', options: BRANCHES, choice: branch, onSelect: setBranch });
  const options = useOptionDrawer({ title: 'When?', options: OPTIONS, onSelect: doNothing });
  const details = useDetailsDrawer({ title: 'Wire', details: DETAILS });
  const links = useLinkDrawer({
    title: 'Card',
    links: ['Lock it', 'Replace it', 'Tell us about a journey'].map((label) => ({ label, onPress: doNothing })),
  });
  const confirmation = useSimpleConfirmationDrawer({
    title: 'Cancel the transfer?',
    description: 'The money stays in Everyday Checking.',
    confirmLabel: 'Yes, cancel the transfer',
    confirmAction: doNothing,
    cancelLabel: 'Keep it',
    cancelAction: doNothing,
  });
  const accounts = useAccountSelectionDrawer({ title: 'Accounts', onUpdate: doNothing });
  const cards = useCardSelectionDrawer({ title: 'Cards', onUpdate: doNothing });
  const pickFile = usePickFile();
  const photographCheck = useMiSnap();
  // The keys serve both as button labels and as React keys, so they must be unique. Buttons appear
  // in the order written here. The photo entries are plain functions rather than drawer
  // controllers, and the two check entries are wrapped because they need arguments.
  const openers = {
    'Choose out of 40': selection.open,
    'Choose an option': options.open,
    'Tick accounts': accounts.open,
    'Tick cards': cards.open,
    'Read details': details.open,
    'Follow a link': links.open,
    'Confirm something': confirmation.open,
    'Attach a photo': pickFile,
    'Open RDC Front': () => photographCheck({ side: 'front', onCapture: doNothing }),
    'Open RDC Back': () => photographCheck({ side: 'back', onCapture: doNothing }),
  };
  // Each opener is called with no argument, so the press event of the button doesn't reach it as a
  // parameter.
  return (
    <View>
      {Object.entries(openers).map(([label, open]) => (
        <Button key={label} type="primaryTransparent" label={label} onPress={() => open()} />
      ))}
    </View>
  );
}

export function Drawers() {
  return (
    <Page>
      <ComponentExample name="useDrawer">
        <CustomDrawerExample />
      </ComponentExample>
      <ComponentExample name="Ready-made drawers">
        <ReadyMadeDrawers />
      </ComponentExample>
      <ComponentExample name="DrawerHeader" isWide>
        <DrawerHeader title="A title alone" />
        <DrawerHeader title="With a way back and a cross" goBack={doNothing} onClose={doNothing} />
      </ComponentExample>
      <ComponentExample name="OptionRow">
        <View accessibilityRole="menu" style={styles.rows}>
          <OptionRow value="Everyday Checking" subValue="$12,480.16" onPress={doNothing} />
          <OptionRow value="Rainy Day Savings" isSelected onPress={doNothing} />
          <OptionRow value="Another account" chevron onPress={doNothing} />
        </View>
      </ComponentExample>
      <ComponentExample name="OptionList" isWide>
        <OptionList options={OPTIONS} onSelect={doNothing} />
      </ComponentExample>
      <ComponentExample name="ConfirmationDrawer" isWide>
        <View style={styles.frame}>
          <ConfirmationDrawer
            description="The money stays in Everyday Checking."
            confirmLabel="Cancel it"
            confirmAction={doNothing}
            cancelLabel="Keep it"
            cancelAction={doNothing}
          />
        </View>
      </ComponentExample>
    </Page>
  );
}

/**
 * The frame draws a line above and below the confirmation, which is shown inside the page without
 * a drawer to mark its edges.
 */
const styles = StyleSheet.create({
  page: { padding: 20, gap: 12 },
  rows: { gap: 24 },
  frame: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: Colors.BORDER_GREY },
});
