/*
 * Catalogue page for buttons, header buttons and tags, with their variants side by side. The page
 * is static: it keeps no state, and its handlers do nothing except in the `ButtonSection`
 * examples. Each group sits in a `ComponentExample`, and small items are placed in an
 * `ExampleRow`, where they wrap.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { ButtonSection } from '@/ui/cards/ButtonSection';
import { Tag } from '@/ui/design-system/Tag';
import { VDSButton } from '@/ui/design-system/VDSButton';
import { HeaderIcon } from '@/ui/drawers/frame';
import { BackButton } from '@/ui/header/BackButton';
import { ShareButton } from '@/ui/header/ShareButton';
import { KebabButton } from '@/ui/tooltip';
import { breakCamelCase, ComponentExample, ExampleRow, Page } from '../ComponentExample';

/**
 * Types of `Button` that are shown with the same label, one below the other. `plain` isn't among
 * them, because it has its own row further down. `as const` keeps the literal types, which a plain
 * array would widen to `string`. A type's name is part of its label and may break at capitals:
 * `primaryTransparentNoBorder` has three such places.
 */
const TYPES = [
  'primary',
  'secondary',
  'primaryTransparent',
  'primaryTransparentNoBorder',
  'transparentBordered',
  'warning',
  'ignore',
] as const;

/**
 * Shared handler for examples that should look and feel pressable without any effect. The disabled
 * and loading buttons go without it.
 */
function doNothing(): void {}

/**
 * `ButtonSection` passes a function to its `onPress`. The first example calls it after 3 seconds,
 * which leaves time to look at the state in between, and the second calls it at once. The long
 * labels are there to show how text wraps, and the tag without `onDismiss` shows the variant
 * without a cross.
 */
export function Buttons() {
  return (
    <Page>
      <ComponentExample name="Button">
        <View>
          {TYPES.map((type) => (
            <Button key={type} type={type} label={`Send money (${breakCamelCase(type)})`} onPress={doNothing} />
          ))}
          <Button disabled label="Disabled" />
          <Button icon="lock" label="With an icon" onPress={doNothing} />
          <Button loading label="Sending" />
          <Button loading centeredSpinner label="Sending to Birch & Sons" />
          <Button
            label="Accept the agreement and continue to the review of your transfer"
            type="secondary"
            onPress={doNothing}
          />
        </View>
        <ExampleRow>
          <Button type="plain" label="Plain" onPress={doNothing} />
          <Button type="plain" disabled label="Plain, disabled" />
        </ExampleRow>
      </ComponentExample>
      <ComponentExample name="VDSButton">
        <VDSButton label="Approve" onPress={doNothing} />
        <VDSButton label="Decline" kind="error" onPress={doNothing} />
        <VDSButton loading label="Approving" />
        <VDSButton disabled label="Disabled" />
        <ExampleRow>
          <VDSButton squashed label="Approve, squashed" onPress={doNothing} />
          <VDSButton squashed label="Decline, squashed" kind="error" onPress={doNothing} />
        </ExampleRow>
      </ComponentExample>
      <ComponentExample name="ButtonSection" isWide>
        <View style={styles.cards}>
          <ButtonSection
            title="Wire money"
            icon="wires"
            subtext="To an account at another bank, on the same day"
            onPress={(enable) => setTimeout(enable, 3000)}
          />
          <ButtonSection title="Without icon and subtext" onPress={(enable) => enable()} />
        </View>
      </ComponentExample>
      <ComponentExample name="Buttons of a header">
        <ExampleRow>
          <BackButton onPress={doNothing} />
          <ShareButton assetUri="https://mapleriver.example/receipt.pdf" />
          <KebabButton accessibilityLabel="Options" onPress={doNothing} />
          <HeaderIcon iconName="sliders" accessibilityLabel="Filter" onPress={doNothing} />
          <HeaderIcon iconName="users" label="Users" onPress={doNothing} />
          <HeaderIcon iconName="lock" />
        </ExampleRow>
      </ComponentExample>
      <ComponentExample name="Tag">
        <ExampleRow>
          <Tag kind="subdued" label="Pending" />
          <Tag kind="subdued" type="success" label="Approved" />
          <Tag kind="subdued" type="error" label="Declined" />
        </ExampleRow>
        <ExampleRow>
          <Tag kind="outline" label="Pending" />
          <Tag kind="outline" type="success" label="Approved" />
          <Tag kind="outline" type="error" label="Declined" />
        </ExampleRow>
        <ExampleRow>
          <Tag kind="dismissible" label="Checking" onDismiss={doNothing} />
          <Tag kind="dismissible" label="Without a cross" />
        </ExampleRow>
      </ComponentExample>
    </Page>
  );
}

/**
 * Takes 16 points off the space below the cards, so the next example, normally 40 points away,
 * moves up by that amount.
 */
const styles = StyleSheet.create({ cards: { marginBottom: -16 } });
