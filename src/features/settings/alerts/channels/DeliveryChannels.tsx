/*
 * Shows the delivery channels of an alert as a row of tiles, either as radio buttons for one
 * choice or as checkboxes for several. `useDeliveryChannelContainer` turns the selection into
 * entries that already know their state and what a press does, so the tiles only draw them. The
 * selection itself stays with the caller and changes through its `onChange`.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useL10n } from '@/l10n';
import { Icon } from '@/ui/icon/Icon';
import { FilledCheckbox } from '@/ui/inputs/choices/FilledCheckbox';
import { FormError } from '@/ui/inputs/FormError';
import { useLimitedSize } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { FieldTitle } from '../fields/FieldTitle';
import {
  type ChannelSelection,
  type DeliveryChannelEntry,
  useDeliveryChannelContainer,
} from './useDeliveryChannelContainer';

type DeliveryChannelsProps = ChannelSelection & { title?: string };

export function DeliveryChannels({ title, ...selection }: DeliveryChannelsProps) {
  const { t } = useL10n();
  const entries = useDeliveryChannelContainer(selection);
  // Works for both kinds of selection, because strings and arrays both have a length. Presses
  // can't empty a selection, so this covers one that was already empty when it was passed in.
  const hasNone = selection.selectedChannels.length === 0;
  return (
    <View>
      <FieldTitle text={title} />
      <View role={selection.singleSelect ? 'radiogroup' : 'group'} aria-label={title} style={styles.box}>
        {entries.map((entry) => (
          <DeliveryChannelButton key={entry.type} entry={entry} role={selection.singleSelect ? 'radio' : 'checkbox'} />
        ))}
      </View>
      <FormError
        expanded
        error={
          hasNone
            ? t('alerts-error-no-channels', 'Choose a delivery method, or this alert can’t reach you.')
            : undefined
        }
      />
    </View>
  );
}

function DeliveryChannelButton({ entry, role }: { entry: DeliveryChannelEntry; role: 'radio' | 'checkbox' }) {
  const { t } = useL10n();
  const { name, icon, type, isSelected, disabled, onToggle } = entry;
  // A disabled channel looks muted even if it is selected. Its checkbox still shows the selection,
  // and the badge marks the problem.
  const isMuted = disabled || !isSelected;
  // These hooks run for each tile, even without a badge, because hooks can't be called
  // conditionally. The badge is a fixed 20 by 20, so its text can't grow freely.
  const badgeText = { fontSize: useLimitedSize(14, 1), lineHeight: useLimitedSize(18, 1) };
  // Read out as the hint of a disabled tile, where a press opens the remedy. Any type other than
  // push gets the phone wording, so a further channel that can be disabled would need its own text
  // here.
  const remedy =
    type === 'push'
      ? t('alerts-button-allow-push-notifications', 'Allow push notifications')
      : t('drawer-title-update-phone', 'Update your phone number');
  return (
    <TouchableOpacity
      accessibilityRole={role}
      aria-checked={isSelected}
      accessibilityLabel={name}
      accessibilityHint={
        disabled ? remedy : t('alerts-delivery-channel-hint', `Press to toggle ${name}`, { channel: name })
      }
      onPress={onToggle}
      style={styles.tile}
    >
      <View style={[styles.square, isMuted && styles.mutedSquare]}>
        <Icon aria-hidden icon={icon} size={24} color={isMuted ? Colors.MEDIUM_GREY : Colors.PRIMARY} />
        {disabled && (
          <View style={styles.badge}>
            <TextComponent white bold style={badgeText}>
              !
            </TextComponent>
          </View>
        )}
      </View>
      <TextComponent p2 style={{ color: isMuted ? Colors.DARK_GREY : Colors.PRIMARY }}>
        {name}
      </TextComponent>
      <View style={styles.checkbox}>
        <FilledCheckbox active={isSelected} disabled={disabled} />
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-evenly',
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.LIGHT_GREY,
    backgroundColor: Colors.WHITE,
  },
  tile: { alignItems: 'center', gap: 8, minWidth: 64 },
  square: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: Colors.PRIMARY_20,
  },
  mutedSquare: { backgroundColor: Colors.SMOKE_GREY },
  badge: {
    position: 'absolute',
    top: -6,
    right: -6,
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: Colors.RED,
  },
  checkbox: { alignSelf: 'center' },
});
