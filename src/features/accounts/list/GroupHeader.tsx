/*
 * Renders the heading of a main group, with the translated title on the left and the total on the
 * right. The total takes up no space in a group that doesn't display one, because `TotalBalance`
 * then renders nothing.
 */
import { StyleSheet } from 'react-native';
import { useTranslatedSectionHeaders } from '@/ui/drawers';
import { SectionHeader } from '@/ui/sections/SectionHeader';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import type { AccountSection } from './accountSections';
import { TotalBalance } from './TotalBalance';

export function GroupHeader({ section }: { section: AccountSection }) {
  const translateTitle = useTranslatedSectionHeaders();
  return (
    <SectionHeader
      section={{ title: translateTitle(section.groupType) }}
      sectionRight={() => <TotalBalance section={section} />}
      titleStyle={styles.title}
    />
  );
}

const styles = StyleSheet.create({
  title: { fontFamily: Fonts.BOLD, color: Colors.PRIMARY },
});
