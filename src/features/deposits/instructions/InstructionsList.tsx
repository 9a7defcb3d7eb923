/*
 * Lists the instruction sections for a check photo, with the deposit limits, either on a page or
 * more compactly in a drawer. `useInstructionsList` supplies the sections for the given context,
 * and each one brings its own lines, loading state and way to retry. A section can show lines
 * together with a loader or an error, because the limits of one deposit type can arrive while
 * those of another are still loading or have failed.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { Icon } from '@/ui/icon/Icon';
import { useTextScale } from '@/ui/inputs/textScale';
import { ErrorBanner } from '@/ui/lists/ErrorBanner';
import { RowLoader } from '@/ui/lists/RowLoader';
import { Transition } from '@/ui/motion/Transition';
import { noOrphanWords } from '@/ui/text/noOrphanWords';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { type InstructionSection, type InstructionsContext, useInstructionsList } from './useInstructionsList';

/** Instructions for photographing a check, and the deposit limits. */
export function InstructionsList({ context }: { context: InstructionsContext }) {
  // The separator belongs to the section below it, so there is none above the first or below the
  // last: three sections get two.
  return useInstructionsList(context).map((section, index) => (
    <Fragment key={section.id}>
      {index > 0 && <Separator />}
      <Instruction section={section} context={context} />
    </Fragment>
  ));
}

/**
 * The drawer leaves out the icon and sets the lines closer together. The content is the same in
 * both contexts.
 */
function Instruction({ section, context }: { section: InstructionSection; context: InstructionsContext }) {
  const { t } = useL10n();
  const { icon, title, lines, loading, reload } = section;
  const isDrawer = context === 'drawer';
  // Decides between "all" and "some": without lines, the loader takes the place of the whole text
  // and the error speaks of all limits. With lines, it stands for the rest only.
  const isEmpty = lines.length === 0;
  // Scales the loader with the font size: three rows at scale 1, and six at scale 2.
  const textScale = useTextScale();
  // The lines stay mounted within the transition, while the loader and the error are added below
  // them only when needed.
  return (
    <View>
      <View style={styles.header}>
        {!isDrawer && (
          <View aria-hidden style={styles.badge}>
            <Icon icon={icon} size={14} color={Colors.ON_PRIMARY} />
          </View>
        )}
        <TextComponent p1 bold accessibilityRole="header" style={styles.title}>
          {title}
        </TextComponent>
      </View>
      <Transition visible={!isEmpty}>
        {lines.map((line, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two deposit types can have the same limit text
          <TextComponent key={index} p1 dark style={isDrawer ? styles.closeLine : styles.line}>
            {noOrphanWords(line)}
          </TextComponent>
        ))}
      </Transition>
      {loading && (
        <RowLoader
          // The placeholder is about as high as the limits that replace it. A larger font size needs more lines.
          count={isEmpty ? Math.round(3 * textScale) : 1}
          nestedPaddingFactor={isDrawer ? 1 : 2}
          customContainerStyle={styles.loader}
        />
      )}
      {reload && (
        <View style={styles.failure}>
          <ErrorBanner
            visible
            message={
              isEmpty
                ? t('rdc-error-limits', 'We cannot load your deposit limits. Please tap to try again.')
                : t('rdc-error-some-limits', 'We cannot load all of your deposit limits. Please tap to try again.')
            }
            reload={reload}
          />
        </View>
      )}
    </View>
  );
}

/**
 * Exported so that the drawer can set off its logo with the same line and spacing.
 */
export function Separator() {
  return <ItemSeparator style={styles.separator} />;
}

/**
 * The badge is a circle because its radius is half of its width and height.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  badge: {
    width: 26,
    height: 26,
    borderRadius: 13,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.PRIMARY_GROUND,
  },
  title: { flexShrink: 1, color: Colors.PRIMARY },
  loader: { marginTop: 12 },
  failure: { marginTop: 12 },
  line: { marginTop: 8 },
  closeLine: { marginTop: 4 },
  separator: { marginVertical: 16 },
});
