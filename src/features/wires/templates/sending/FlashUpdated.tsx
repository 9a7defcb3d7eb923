import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { modules } from '@/library';
import { TextComponent } from '@/ui/text/TextComponent';

/** Says on a template's card that the template has just been changed. */
export function FlashUpdated({ versionId }: { versionId?: string | null }) {
  const isUpdated = modules.wireTemplates.useTemplateUpdated(versionId);
  return isUpdated ? (
    <Animated.View entering={FadeIn} exiting={FadeOut} aria-live="polite" style={styles.flash}>
      <TextComponent p3 bold green>
        Just updated
      </TextComponent>
    </Animated.View>
  ) : null;
}

const styles = StyleSheet.create({ flash: { marginTop: 4 } });
