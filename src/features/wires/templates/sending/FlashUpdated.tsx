/*
 * Shows a label that fades in and out, for as long as a hook of the wire templates module reports
 * the given version as a recent change.
 */
import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useL10n } from '@/l10n';
import { modules } from '@/library';
import { TextComponent } from '@/ui/text/TextComponent';

/** Marks a template that has just been changed. */
export function FlashUpdated({ versionId }: { versionId?: string | null }) {
  const { t } = useL10n();
  const isUpdated = modules.wireTemplates.useTemplateUpdated(versionId);
  // Rendering null starts the exit animation, as Reanimated keeps the removed view until it has
  // faded.
  return isUpdated ? (
    <Animated.View entering={FadeIn} exiting={FadeOut} aria-live="polite" style={styles.flash}>
      <TextComponent p3 bold green>
        {t('wire-template-label-updated', 'Just updated')}
      </TextComponent>
    </Animated.View>
  ) : null;
}

const styles = StyleSheet.create({ flash: { marginTop: 4 } });
