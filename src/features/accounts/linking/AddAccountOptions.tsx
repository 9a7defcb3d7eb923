/*
 * Lists the ways to link an account and shows the terms below them in the same scroll view, so
 * that long terms stay reachable. The hook supplies both the options and the text.
 */
import { StyleSheet, View } from 'react-native';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { type DrawerScreenProps, OptionList } from '@/ui/drawers';
import { VelMark } from '@/ui/markdown';
import { Colors } from '@/ui/theme/Colors';
import { useOptionsContainer } from './useOptionsContainer';

/** Choice between instant and manual linking of an account, with the terms. */
export function AddAccountOptions({ navigation }: DrawerScreenProps) {
  // The value of a selected option is used directly as the name of the page to open, so it must be
  // a page of this drawer.
  const { options, markdown } = useOptionsContainer();
  return (
    <ScrollViewWithScrollContext bounces={false}>
      <OptionList options={options} onSelect={(page) => navigation.navigate(page, {})} testID="add-account-options" />
      <View style={styles.disclosure}>
        <VelMark markdown={markdown} styles={{ text: styles.text }} />
      </View>
    </ScrollViewWithScrollContext>
  );
}

const styles = StyleSheet.create({
  disclosure: { paddingHorizontal: 20 },
  text: { fontSize: 14, lineHeight: 18, color: Colors.MEDIUM_GREY },
});
