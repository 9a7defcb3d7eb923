/*
 * Shows one two-factor device with a button that removes it after a second press. The row sends
 * the removal itself but reports its start and end through `onLeaving`, because the list has to
 * know which devices are about to go before it can offer removal for the others. Whether the
 * button is there at all is decided by the list through `allowRemove`.
 */
import { StyleSheet, View } from 'react-native';
import { useRemoveMFADevices } from '@/hooks/mfa/deviceRequests';
import { type Translate, useL10n } from '@/l10n';
import type { MFADevice } from '@/store/slices/mfa';
import { Button } from '@/ui/buttons/Button';
import { useConfirmWithSecondPress } from '@/ui/buttons/useConfirmWithSecondPress';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { allowAddressLineBreaks } from '@/ui/text/allowAddressLineBreaks';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

/** Time after which "Are you sure?" changes back to "Remove". */
const CONFIRMATION_TIMEOUT_MS = 5000;

/** Returns an empty object for device types that this version doesn't support. */
function describe({ type, value, name }: MFADevice, t: Translate): { label?: string; detail?: string } {
  switch (type) {
    case 'phone':
      return { label: t('mfa-devices-label-phone', 'Phone'), detail: value };
    case 'email':
      return { label: t('mfa-devices-label-email', 'Email'), detail: value };
    // Backup codes have no number or address to show, so a fixed text takes the place of the
    // detail.
    case 'static':
      return {
        label: t('mfa-devices-label-device', 'Device'),
        detail: t('mfa-devices-label-backup-codes', 'Backup codes'),
      };
    case 'totp':
      return { label: t('mfa-devices-label-device', 'Device'), detail: name };
    default:
      return {};
  }
}

interface MFADeviceRowProps {
  device: MFADevice;
  allowRemove: boolean;
  /** Called with true before the removal request, and with false after the response. */
  onLeaving(isLeaving: boolean): void;
}

export function MFADeviceRow({ device, allowRemove, onLeaving }: MFADeviceRowProps) {
  const { t } = useL10n();
  // `detail` is missing for unsupported types. The empty string keeps "undefined" out of the
  // accessibility label, which `trim` then shortens from "Remove " to "Remove".
  const { label, detail = '' } = describe(device, t);
  // `loading` belongs to this row's own request, so it doesn't disable the buttons of other rows.
  const { send: remove, loading } = useRemoveMFADevices();
  const question = useConfirmWithSecondPress({ standsForMs: CONFIRMATION_TIMEOUT_MS });
  const isLarge = useIsLargeText();

  // The first press merely changes the label to the question. A second press within 5000 ms sends
  // the request.
  const press = () => {
    if (question.press()) {
      // The question is withdrawn before the request, so that after a rejected removal the button
      // says "Remove" again and needs two new presses.
      question.takeBack();
      // The list must hear of this before the request starts. Otherwise the other one of two
      // devices could still be removed in the meantime. `onFinally` also runs after a failure,
      // which makes this device count again.
      onLeaving(true);
      remove(device, { onFinally: () => onLeaving(false) });
    }
  };
  // The same text goes into the accessibility label together with the detail, for example "Are you
  // sure? (802) 555-0177", so that screen readers can tell the rows apart.
  const action = question.isAsking
    ? t('mfa-devices-button-confirm-removal', 'Are you sure?')
    : t('mfa-devices-button-remove', 'Remove');
  return (
    <View style={[rowStyles.row, isLarge && styles.stacked]}>
      <View style={[styles.text, !isLarge && styles.beside]}>
        <TextComponent p1 black semiBold>
          {label}
        </TextComponent>
        <TextComponent p2>{allowAddressLineBreaks(detail)}</TextComponent>
      </View>
      {allowRemove && (
        <Button
          type="plain"
          label={action}
          accessibilityLabel={`${action} ${detail}`.trim()}
          disabled={loading}
          onPress={press}
        />
      )}
    </View>
  );
}

/**
 * Exported because `ManageMFADevices` gives its "No devices added" line the same height and border
 * as a device.
 */
export const rowStyles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 64,
    paddingVertical: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.BORDER_GREY,
  },
});

const styles = StyleSheet.create({
  text: { gap: 4 },
  beside: { flex: 1 },
  // At a large font size, phone numbers would wrap next to the button.
  stacked: { flexDirection: 'column', alignItems: 'flex-start' },
});
