import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Translate, useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { Toast } from '@/ui/design-system/Toast';
import { ScrollIntoView } from '@/ui/keyboard';
import { Transition } from '@/ui/motion/Transition';
import { Visibility } from '@/ui/motion/Visibility';
import { ToastFreeArea } from '@/ui/toasts/ToastFreeArea';
import { ANIMATION_DURATION } from './animationDuration';

/** What the bank wants the member to know before it does as asked. */
export interface Warning {
  code: string;
  description?: string;
}

/** The core system's own wording for a bill that is already planned to be paid. */
const DUPLICATE = 'Dup Payment Override';

export function transformWarningMessage(warning: Warning, t: Translate): string {
  // The bank may also send null, or anything else.
  const description = typeof warning.description === 'string' ? warning.description : '';
  return description.includes(DUPLICATE)
    ? t('transfer-description-duplicate', "Are you sure you want to send? You've already scheduled this payment.")
    : description;
}

/** Whoever is asked to confirm needs something to read, also when the bank doesn't say what it warns of. */
export function describeWarnings(warnings: readonly Warning[], t: Translate): string {
  const descriptions = warnings.map((warning) => transformWarningMessage(warning, t)).filter(Boolean);
  return warnings.length > 0 && descriptions.length === 0
    ? t('transfer-description-unexplained', 'Please check everything once more before you confirm.')
    : descriptions.join('\n\n');
}

interface WarningNoticeProps {
  warnings: readonly Warning[];
}

/** What the bank asks before it sends the money. */
export function WarningNotice({ warnings }: WarningNoticeProps) {
  const { t } = useL10n();
  return (
    <ScrollIntoView calls={warnings.length}>
      <Transition
        visible={warnings.length > 0}
        anIn="fadeInAndDown"
        duration={ANIMATION_DURATION}
        style={styles.notice}
      >
        {/* Whoever sends the money now accepts it. */}
        <ToastFreeArea>
          <Toast
            kind="info"
            message={describeWarnings(warnings, t)}
            forceNotDismissable
            style={styles.toast}
            accessibility={{ container: { accessibilityRole: 'alert' } }}
          />
        </ToastFreeArea>
      </Transition>
    </ScrollIntoView>
  );
}

interface WarningsProps extends PropsWithChildren, WarningNoticeProps {
  cancel(): void;
}

/** Stands around the button that sends, and asks whether the member still wants to. */
export function Warnings({ warnings, cancel, children }: WarningsProps) {
  const { t } = useL10n();
  return (
    <>
      <WarningNotice warnings={warnings} />
      {children}
      <Visibility visible={warnings.length > 0}>
        <View style={styles.cancel}>
          <Button type="plain" label={t('transfer-label-cancel', 'Cancel')} onPress={cancel} />
        </View>
      </Visibility>
    </>
  );
}

const styles = StyleSheet.create({
  notice: { marginBottom: 8 },
  toast: { alignSelf: 'stretch', borderWidth: 0 },
  cancel: { alignItems: 'center', paddingVertical: 14 },
});
