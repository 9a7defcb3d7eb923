import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRemoveMFADevices } from '@/hooks/mfa/deviceRequests';
import type { MFADevice } from '@/store/slices/mfa';
import { Button } from '@/ui/buttons/Button';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

/** How long a first tap on "Remove" waits for its second. */
const CONFIRMATION_MS = 5000;

/** The server may know kinds that this version doesn't. */
function describe({ type, value, name }: MFADevice): { label?: string; detail?: string } {
  switch (type) {
    case 'phone':
      return { label: 'Phone', detail: value };
    case 'email':
      return { label: 'Email', detail: value };
    case 'static':
      return { label: 'Device', detail: 'Backup codes' };
    case 'totp':
      return { label: 'Device', detail: name };
    default:
      return {};
  }
}

interface MFADeviceRowProps {
  device: MFADevice;
  allowRemove: boolean;
}

export function MFADeviceRow({ device, allowRemove }: MFADeviceRowProps) {
  const { label, detail = '' } = describe(device);
  const { send: remove, loading } = useRemoveMFADevices();
  const [isConfirming, setIsConfirming] = useState(false);

  useEffect(() => {
    if (isConfirming) {
      const timer = setTimeout(() => setIsConfirming(false), CONFIRMATION_MS);
      return () => clearTimeout(timer);
    }
  }, [isConfirming]);

  const press = () => {
    setIsConfirming(!isConfirming);
    if (isConfirming) {
      remove(device);
    }
  };
  const action = isConfirming ? 'Are you sure?' : 'Remove';
  return (
    <View style={rowStyles.row}>
      <View style={styles.text}>
        <TextComponent p1 black semiBold>
          {label}
        </TextComponent>
        <TextComponent p2>{detail}</TextComponent>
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

const styles = StyleSheet.create({ text: { flex: 1, gap: 4 } });
