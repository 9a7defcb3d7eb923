/*
 * Renders a group at the end of the list, with its total in the header and its accounts in a body
 * that can be collapsed. The edit mode expands the section through a ref, since the section keeps
 * its own open state. Hidden accounts start collapsed, and other groups start open.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { formatNumber } from '@/library';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { useTranslatedSectionHeaders } from '@/ui/drawers';
import { LongList } from '@/ui/lists/LongList';
import { CollapsibleSection, type CollapsibleSectionHandle } from '@/ui/sections/CollapsibleSection';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { AccountRow } from './AccountRow';
import { type AccountSection, isHiddenGroup } from './accountSections';
import { EditMode } from './editing/changes';
import { useEditModeContext } from './editing/EditModeContext';
import { TotalBalance } from './TotalBalance';
import { useTotalBalance } from './useTotalBalance';

interface CollapsibleAccountSectionProps {
  section: AccountSection;
  /** Called after a tap has expanded the section. */
  onPressOpen(): void;
}

export function CollapsibleAccountSection({ section, onPressOpen }: CollapsibleAccountSectionProps) {
  const translateTitle = useTranslatedSectionHeaders();
  const foldable = useRef<CollapsibleSectionHandle>(null);
  const { mode, isEditing } = useEditModeContext();
  // The total is needed here as text for the header, in addition to the one that `TotalBalance`
  // draws: 500000 cents become "$5,000". A group without a total passes no text.
  const { balance, display } = useTotalBalance(section);
  // Editing expands all sections. Only the hidden accounts stay collapsed while favourites are edited.
  const mustOpen = isHiddenGroup(section) ? mode === EditMode.HIDE : isEditing;
  // Runs only when `mustOpen` changes, so the member can still collapse the section while editing.
  // Nothing closes it again when the edit mode ends.
  useEffect(() => {
    if (mustOpen) {
      foldable.current?.open();
    }
  }, [mustOpen]);
  return (
    <CollapsibleSection
      ref={foldable}
      title={translateTitle(section.groupType)}
      titleStyle={styles.title}
      beginCollapsed={isHiddenGroup(section)}
      sectionRight={() => <TotalBalance section={section} />}
      sectionRightText={display ? formatNumber(balance) : undefined}
      onPressOpen={onPressOpen}
    >
      <LongList
        items={section.data}
        renderRow={({ id }, index) => (
          <>
            {index > 0 && <ItemSeparator style={styles.separator} />}
            <AccountRow id={id} />
          </>
        )}
        style={styles.rows}
      />
    </CollapsibleSection>
  );
}

/**
 * The separators are inset by 20 to line up with the content of the rows, which have the same
 * horizontal padding.
 */
const styles = StyleSheet.create({
  title: { fontFamily: Fonts.BOLD, color: Colors.PRIMARY },
  // The rows have their own padding, so negative margins remove the padding of the section.
  rows: { marginTop: -4, marginBottom: -16, marginHorizontal: -20 },
  separator: { marginVertical: 0, marginHorizontal: 20 },
});
