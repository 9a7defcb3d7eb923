/*
 * Shows a menu of links and reports which one the member pressed. The page doesn't run the link
 * itself: it emits the link to the opener and closes, and `useLinkDrawer` keeps the link until the
 * "close" event, then calls its `onPress`.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { Button } from '@/ui/buttons/Button';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { Colors } from '@/ui/theme/Colors';
import type { DrawerScreenProps } from '../protocol';

export interface DrawerLink {
  label: string;
  /** Called after the drawer has closed. */
  onPress(): void;
}

export interface LinkDrawerParams {
  links: readonly DrawerLink[];
}

/**
 * Shared by this page and the listener in `useLinkDrawer`. It is only an event name, so the event
 * can be renamed without touching `DrawerLink.onPress`.
 */
export const LINK_EVENT = 'onPress';

export function LinkDrawer({ route, emit, close }: DrawerScreenProps<LinkDrawerParams>) {
  const choose = (link: DrawerLink, index: number) => {
    // Must come before `close`, because the opener's "close" listener runs whichever link this
    // event has stored. In the reverse order, it could find nothing to run.
    emit(LINK_EVENT, { index, link });
    close();
  };
  return (
    <ScrollViewWithScrollContext testID="links" accessibilityRole="menu" bounces={false}>
      {route.params.links.map((link, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the links of an open drawer never change order
        <Fragment key={index}>
          {index > 0 && <ItemSeparator style={styles.separator} />}
          <View style={[styles.link, index === 0 && styles.first]}>
            <Button
              type="plain"
              testID="link"
              accessibilityRole="menuitem"
              label={link.label}
              onPress={() => choose(link, index)}
              textStyle={styles.text}
            />
          </View>
        </Fragment>
      ))}
    </ScrollViewWithScrollContext>
  );
}

const styles = StyleSheet.create({
  separator: { marginHorizontal: 20 },
  link: { paddingHorizontal: 20 },
  first: { paddingTop: 12 },
  text: { fontSize: 16, color: Colors.SECONDARY },
});
