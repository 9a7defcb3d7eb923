/*
 * Shows the limits of each payment type, then the disclosures, then the logo of the deposit
 * insurer where it applies. The content starts from the route's parameters and is replaced
 * whenever the drawer sends a `content` event, so an open page fills in as limits arrive. A tap on
 * the error banner sends `reload` back; the page fetches nothing itself.
 */
import { type PropsWithChildren, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useL10n } from '@/l10n';
import type { limits } from '@/library';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import type { DrawerScreenProps } from '@/ui/drawers';
import { ErrorBanner } from '@/ui/lists/ErrorBanner';
import { VelMark } from '@/ui/markdown';
import { noOrphanWords } from '@/ui/text/noOrphanWords';
import { TextComponent } from '@/ui/text/TextComponent';
import { DepositInsuranceLogo, DepositInsuranceLogoWrapper } from './DepositInsuranceLogo';
import { Limits } from './Limits';

/**
 * Serves both as the route's parameters and as the payload of the `content` event. An event
 * replaces the previous content as a whole, so it must contain all fields.
 */
export interface LimitsAndDisclosuresParams {
  shortName: string;
  /** Limits by payment type. */
  displayLimits: Record<string, limits.DisplayLimit[]>;
  /** Markdown texts. */
  disclosures: readonly string[];
  /** True if some limits could not be loaded. */
  isIncomplete: boolean;
}

/** Events of the drawer: `content` updates the open page, and `reload` fetches the limits again. */
export const LimitsEvents = { content: 'content', reload: 'reload' } as const;

/**
 * Shared by the two "push" types, which also share a translation id. The sentence is the fallback
 * for that id, so both types need the same one.
 */
const describeLimitsOfTransfersFrom = (name: string) =>
  `You're permitted to transfer from your ${name} account the following amounts:`;
/**
 * The counterpart for the two "pull" types, where money comes into the account.
 */
const describeLimitsOfTransfersTo = (name: string) =>
  `You're permitted to transfer to your ${name} account the following amounts:`;

/** Payment types in display order, each with the text above its limits. */
const DESCRIPTIONS: [type: string, id: string, write: (shortName: string) => string][] = [
  [
    'wire',
    'transfer-description-limit-wire',
    (name) => `You're permitted to send from your ${name} account the following amounts via wire transfer:`,
  ],
  ['unverified_ach_push', 'transfer-description-limit-from', describeLimitsOfTransfersFrom],
  ['unverified_ach_pull', 'transfer-description-limit-to', describeLimitsOfTransfersTo],
  ['ach_push', 'transfer-description-limit-from', describeLimitsOfTransfersFrom],
  ['ach_pull', 'transfer-description-limit-to', describeLimitsOfTransfersTo],
  [
    'immediate_ach_pull',
    'transfer-description-limit-external',
    (name) => `When you transfer funds from an external account to your ${name} account, you have access to up to `,
  ],
  [
    'fednow_send',
    'limit-fednow-send-details',
    (name) => `You're permitted to send from your ${name} account the following amounts via instant transfer.`,
  ],
];

export function LimitsAndDisclosuresScreen({ route, on, emit }: DrawerScreenProps<LimitsAndDisclosuresParams>) {
  const { t } = useL10n();
  const [content, setContent] = useState<LimitsAndDisclosuresParams>(route.params);
  // Returns the result of `on` as the cleanup of the effect.
  useEffect(() => on(LimitsEvents.content, setContent), [on]);
  const { shortName, displayLimits, disclosures, isIncomplete } = content;
  // Goes through `DESCRIPTIONS` and not through `displayLimits`, which fixes the order and leaves
  // out types without a description. A missing list and an empty one are treated alike: `{ wire:
  // [], ach_pull: [limit] }` shows just `ach_pull`.
  const shown = DESCRIPTIONS.filter(([type]) => displayLimits[type]?.length);
  // The error banner is inside the limits section, so the section is needed after a failure even
  // if there are no limits. The banner then says that the limits can't be loaded; with at least
  // one type shown, it says that not all of them can.
  const hasLimits = shown.length > 0 || isIncomplete;
  // A line separates limits and disclosures only if both are present. The line above the logo is
  // inside the wrapper, so that it disappears together with the logo. Translations can use either
  // `shortName` or `accountName`, which have the same value. The text of a disclosure is its React
  // key, so two equal texts would clash.
  return (
    <ScrollViewWithScrollContext
      testID="limits-disclosures-scroll-view"
      bounces={false}
      contentContainerStyle={styles.page}
    >
      {hasLimits && (
        <Section title={t('transfer-subheading-limits', 'Limits')}>
          <ErrorBanner
            visible={isIncomplete}
            message={
              shown.length > 0
                ? t('transfer-error-some-limits', 'We cannot load all of your limits. Please tap to try again.')
                : t('transfer-error-limits', 'We cannot load your limits. Please tap to try again.')
            }
            reload={() => emit(LimitsEvents.reload)}
          />
          {shown.map(([type, id, write]) => (
            <View key={type}>
              <TextComponent p1 dark>
                {noOrphanWords(t(id, write(shortName), { shortName, accountName: shortName }))}
              </TextComponent>
              <Limits displayLimits={displayLimits[type] ?? []} />
            </View>
          ))}
        </Section>
      )}
      {hasLimits && disclosures.length > 0 && <ItemSeparator style={styles.rule} />}
      {disclosures.length > 0 && (
        <Section title={t('transfer-subheading-disclosures', 'Disclosures')}>
          {disclosures.map((text) => (
            <VelMark key={text} markdown={noOrphanWords(text)} />
          ))}
        </Section>
      )}
      <DepositInsuranceLogoWrapper>
        <ItemSeparator style={styles.rule} />
        <DepositInsuranceLogo width={102} />
      </DepositInsuranceLogoWrapper>
    </ScrollViewWithScrollContext>
  );
}

/**
 * The title has the header role, so that screen reader users can jump between limits and
 * disclosures.
 */
function Section({ title, children }: PropsWithChildren<{ title: string }>) {
  return (
    <View style={styles.section}>
      <TextComponent h4 bold black accessibilityRole="header">
        {title}
      </TextComponent>
      {children}
    </View>
  );
}

/**
 * `gap` spaces the direct children of a section; the single limits inside them get their spacing
 * from `Limits`.
 */
const styles = StyleSheet.create({
  page: { paddingHorizontal: 20, paddingVertical: 12 },
  section: { gap: 16 },
  rule: { marginVertical: 20 },
});
