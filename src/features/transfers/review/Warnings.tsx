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

/** A warning that the member has to accept before the bank executes the payment. */
export interface Warning {
  code: string;
  description?: string;
}

/** Part of the core banking system's warning that a bill payment is already scheduled. */
const DUPLICATE = 'Dup Payment Override';

export function transformWarningMessage(warning: Warning, t: Translate): string {
  // The warnings aren't validated, so the description may be null or have another type.
  const description = typeof warning.description === 'string' ? warning.description : '';
  return description.includes(DUPLICATE)
    ? t('transfer-description-duplicate', "Are you sure you want to send? You've already scheduled this payment.")
    : description;
}

/** Returns the descriptions of the warnings, or a generic text if the bank has sent none. */
export function describeWarnings(warnings: readonly Warning[], t: Translate): string {
  const descriptions = warnings.map((warning) => transformWarningMessage(warning, t)).filter(Boolean);
  return warnings.length > 0 && descriptions.length === 0
    ? t('transfer-description-unexplained', 'Please check everything once more before you confirm.')
    : descriptions.join('\n\n');
}

interface WarningNoticeProps {
  warnings: readonly Warning[];
}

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
        {/* Toasts must not cover the warnings, which the member accepts by sending the payment. */}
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

/** Wraps the send button, with the bank's warnings above it and a cancel button below it. */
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
