import { Fragment, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { type InteractiveProfile, selectInteractiveProfiles } from '@/store/slices/userProfiles';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';

interface ProfileListProps {
  renderProfile(profile: InteractiveProfile): ReactNode;
  footer?: ReactNode;
  testID: string;
}

/** The saved profiles with rules between them. */
export function ProfileList({ renderProfile, footer, testID }: ProfileListProps) {
  const profiles = useSelector(selectInteractiveProfiles);
  return (
    <ScrollViewWithScrollContext
      testID={testID}
      bounces={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.list}
    >
      {profiles.map((profile, index) => (
        <Fragment key={profile.id}>
          {index > 0 && <ItemSeparator />}
          {renderProfile(profile)}
        </Fragment>
      ))}
      {footer}
    </ScrollViewWithScrollContext>
  );
}

const styles = StyleSheet.create({ list: { padding: 20 } });
