/*
 * Draws the profiles from the store as a scrollable list for both `SwitchProfiles` and
 * `ManageProfiles`. The caller decides what a row looks like, while the list supplies the keys,
 * separators and padding.
 */
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { type InteractiveProfile, selectInteractiveProfiles } from '@/store/slices/userProfiles';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';

interface ProfileListProps {
  renderProfile(profile: InteractiveProfile): ReactNode;
  /** Set to `menu` if pressing a profile selects it. */
  accessibilityRole?: 'menu';
  /**
   * Scrolls with the rows but lies outside the view that has the role, so it does not count as
   * part of the menu.
   */
  footer?: ReactNode;
  testID: string;
}

export function ProfileList({ renderProfile, accessibilityRole, footer, testID }: ProfileListProps) {
  const profiles = useSelector(selectInteractiveProfiles);
  // A separator goes above each row except the first: three profiles get two separators, and one
  // profile or an empty list gets none.
  return (
    <ScrollViewWithScrollContext
      testID={testID}
      bounces={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.list}
    >
      <View accessibilityRole={accessibilityRole}>
        {profiles.map((profile, index) => (
          <Fragment key={profile.id}>
            {index > 0 && <ItemSeparator />}
            {renderProfile(profile)}
          </Fragment>
        ))}
      </View>
      {footer}
    </ScrollViewWithScrollContext>
  );
}

const styles = StyleSheet.create({ list: { padding: 20 } });
