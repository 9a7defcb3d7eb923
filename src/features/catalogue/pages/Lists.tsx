/*
 * Shows the building blocks of lists and sections with fixed samples. They appear in contrasting
 * states, such as pressable or not, closed or open, failed or answered. Nothing is loaded and no
 * state is kept here: the callbacks do nothing, and opening or closing a section is left to the
 * component itself.
 */
import { StyleSheet, View } from 'react-native';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { FeedCard } from '@/ui/cards/FeedCard';
import { DateRow } from '@/ui/lists/DateRow';
import { ItemCell } from '@/ui/lists/ItemCell';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { RowLoader } from '@/ui/lists/RowLoader';
import { CollapsibleSection } from '@/ui/sections/CollapsibleSection';
import { Details } from '@/ui/sections/Details';
import { FDICBanner } from '@/ui/sections/FDICBanner';
import { SectionHeader } from '@/ui/sections/SectionHeader';
import { TextComponent } from '@/ui/text/TextComponent';
import { ComponentExample, Page } from '../ComponentExample';

/**
 * Passed where a row or card should appear in its pressable form; the press itself has no effect
 * on the page.
 */
function doNothing(): void {}

/**
 * The title is also the React key, so it must be unique. The first two cells can be pressed and
 * show the disclosure indicator; the last two show a value instead, one short and one long enough
 * to compete with the title for space.
 */
const CELLS = [
  { title: 'Statements', onPress: doNothing, showDisclosureIndicator: true },
  { title: 'E-mail', subtitle: 'ada@mapleriver.example', onPress: doNothing, showDisclosureIndicator: true },
  { title: 'Everyday Checking', subtitle: 'Available now', value: '$12,480.16' },
  { title: 'Repeats', value: 'Every second Friday of the month' },
];

/**
 * Months count from 0, so new Date(2024, 2, 5) is 5 March 2024 in the local time zone. In the list
 * of cells, the title is taken out of each entry and passed as children, and the remaining fields
 * are spread as props.
 */
export function Lists() {
  // Both placeholders get the same error message, reload handler and children, so the outcome
  // alone accounts for the difference between them. The const assertion keeps the outcomes as the
  // literal types 'failed' and 'answered' instead of string. CollapsibleSection and Details
  // express their starting state in opposite terms: the open examples pass beginCollapsed={false}
  // to one and defaultOpen to the other. The content on the right of a section is given as a
  // function that returns an element, not as an element.
  return (
    <Page>
      <ComponentExample name="ItemCell" isWide>
        <View>
          {CELLS.map(({ title, ...cell }) => (
            <ItemCell key={title} {...cell}>
              {title}
            </ItemCell>
          ))}
        </View>
      </ComponentExample>
      <ComponentExample name="DateRow" isWide>
        <DateRow
          date={new Date(2024, 2, 5)}
          title="Champlain Valley Gas and Electric"
          subtitle="Original amount: $1,280.16"
          state="In progress"
          onPress={doNothing}
        />
      </ComponentExample>
      <ComponentExample name="FeedCard">
        <FeedCard>
          <TextComponent bold black>
            Rainy Day Savings
          </TextComponent>
          <ItemSeparator />
          <TextComponent>$3,120.00</TextComponent>
        </FeedCard>
        <FeedCard onPress={doNothing}>
          <TextComponent>A card to press</TextComponent>
        </FeedCard>
      </ComponentExample>
      <ComponentExample name="RowLoader">
        <RowLoader count={3} nestedPaddingFactor={1} />
      </ComponentExample>
      <ComponentExample name="ListPlaceholder">
        {(['failed', 'answered'] as const).map((outcome) => (
          <ListPlaceholder
            key={outcome}
            outcome={outcome}
            errorMessage="We cannot load your accounts. Please tap to try again."
            reload={doNothing}
          >
            <TextComponent>You have no accounts</TextComponent>
          </ListPlaceholder>
        ))}
      </ComponentExample>
      <ComponentExample name="SectionHeader" isWide>
        <SectionHeader section={{ title: 'October' }} sectionRight={() => <TextComponent p2>3 checks</TextComponent>} />
        <SectionHeader
          section={{ title: 'Certificates' }}
          sectionRight={() => <TextComponent bold>$1,012,480.16</TextComponent>}
        />
      </ComponentExample>
      <ComponentExample name="CollapsibleSection" isWide>
        <View>
          <CollapsibleSection title="Closed">
            <TextComponent style={styles.body}>What it holds</TextComponent>
          </CollapsibleSection>
          <CollapsibleSection
            title="Open"
            beginCollapsed={false}
            sectionRight={() => <TextComponent p2>$3,120.00</TextComponent>}
          >
            <TextComponent style={styles.body}>What it holds</TextComponent>
          </CollapsibleSection>
        </View>
      </ComponentExample>
      <ComponentExample name="Details">
        <Details showBorder summary="How we work out the rate">
          <TextComponent style={styles.body}>From the prime rate and your history with us.</TextComponent>
        </Details>
        <Details showBorder defaultOpen summary="Open">
          <TextComponent style={styles.body}>From the prime rate and your history with us.</TextComponent>
        </Details>
      </ComponentExample>
      <ComponentExample name="FDICBanner" isWide>
        <FDICBanner />
        <FDICBanner dark />
      </ComponentExample>
    </Page>
  );
}

/**
 * Gives the sample text space above and below, so the edges of an opened section can be told from
 * its content.
 */
const styles = StyleSheet.create({ body: { paddingVertical: 12 } });
