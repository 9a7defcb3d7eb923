/*
 * Combines the available channels with the caller's selection and gives each one a press handler.
 * A press on a working channel goes through `toggle` to the caller's `onChange`, and a press on a
 * disabled one opens its remedy.
 */
import { modules } from '@/library';
import { openNotificationSettings, pushMessaging } from '@/platform/pushMessaging';
import { useUpdatePhoneDrawer } from '@/ui/drawers';
import { useDisabledDeliveryChannels } from './pushNotifications';

type DeliveryChannelType = modules.alerts.DeliveryChannelType;

export type ChannelSelection =
  | { singleSelect: true; selectedChannels: string; onChange(channel: DeliveryChannelType): void }
  | {
      singleSelect?: false;
      selectedChannels: readonly DeliveryChannelType[];
      onChange(channels: DeliveryChannelType[]): void;
    };

export interface DeliveryChannelEntry extends modules.alerts.DeliveryChannel {
  isSelected: boolean;
  /** True if the channel can't deliver alerts. A press then opens the setting that fixes this. */
  disabled: boolean;
  onToggle(): void;
}

function toggle(selection: ChannelSelection, type: DeliveryChannelType): void {
  if (selection.singleSelect) {
    selection.onChange(type);
    return;
  }
  const { selectedChannels, onChange } = selection;
  // With push and email selected, a press on email leaves one other channel. As 1 is less than 2,
  // email was selected, and `onChange` gets push alone. If only email is selected, nothing is left
  // and `onChange` isn't called.
  const others = selectedChannels.filter((channel) => channel !== type);
  const isSelected = others.length < selectedChannels.length;
  // The last channel can't be deselected, because the alert would never be delivered.
  if (!isSelected || others.length > 0) {
    onChange(isSelected ? others : [...others, type]);
  }
}

export function useDeliveryChannelContainer(selection: ChannelSelection): DeliveryChannelEntry[] {
  const phoneDrawer = useUpdatePhoneDrawer();
  const platform = pushMessaging.isAvailable() ? 'mobile-app' : 'web';
  const channels = modules.alerts.useAlertDeliveryChannels(platform, useDisabledDeliveryChannels());
  const remedies: Partial<Record<DeliveryChannelType, () => void>> = {
    push: openNotificationSettings,
    sms: phoneDrawer.open,
  };
  return channels.map((channel) => ({
    ...channel,
    isSelected: selection.singleSelect
      ? selection.selectedChannels === channel.type
      : selection.selectedChannels.includes(channel.type),
    // A press on a disabled channel never changes the selection, and does nothing if its type has
    // no remedy.
    onToggle: () => (channel.disabled ? remedies[channel.type]?.() : toggle(selection, channel.type)),
  }));
}
