import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { useTranslatedSectionHeaders } from '@/ui/drawers';
import { CollapsibleSection } from '@/ui/sections/CollapsibleSection';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { AccountRow } from './AccountRow';
import { type AccountSection, isHiddenGroup } from './accountSections';
import { TotalBalance } from './TotalBalance';

interface CollapsibleAccountSectionProps {
  section: AccountSection;
  /** Called when the group has opened after a tap. */
  onPressOpen(): void;
}

/** A group at the foot of the list, which the member can fold away. */
export function CollapsibleAccountSection({ section, onPressOpen }: CollapsibleAccountSectionProps) {
  const translateTitle = useTranslatedSectionHeaders();
  return (
    <CollapsibleSection
      title={translateTitle(section.groupType)}
      titleStyle={styles.title}
      beginCollapsed={isHiddenGroup(section)}
      sectionRight={() => <TotalBalance section={section} />}
      onPressOpen={onPressOpen}
    >
      <View style={styles.rows}>
        {section.data.map(({ id }, index) => (
          <Fragment key={id}>
            {index > 0 && <ItemSeparator style={styles.separator} />}
            <AccountRow id={id} />
          </Fragment>
        ))}
      </View>
    </CollapsibleSection>
  );
}

const styles = StyleSheet.create({
  title: { fontFamily: Fonts.BOLD, color: Colors.PRIMARY },
  rows: { paddingTop: 12 },
  separator: { marginVertical: 16 },
});
