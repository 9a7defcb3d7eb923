import type { ComponentType } from 'react';
import { useGoBackIfFocused } from '@/hooks/navigation/useGoBackIfFocused';
import { useToasts } from '@/hooks/useToasts';

/** Props of each account service. The callbacks receive the message for the member. */
export interface ServiceProps {
  route: { params: { id: string } };
  onSuccess(message: string): void;
  onError(message: string): void;
  /** Called when the response was lost, so that the request may have succeeded. */
  onUnknown(message: string): void;
}

/** Wraps a service screen. Each outcome shows a toast and closes it. With `stayOnPage`, only a success closes it. */
export function returnsToAccountOverview(Screen: ComponentType<ServiceProps>, { stayOnPage = false } = {}) {
  return function ReturnsToAccountOverview({ route }: Pick<ServiceProps, 'route'>) {
    const { throwToast } = useToasts();
    const leave = useGoBackIfFocused();
    const leaveUnlessStaying = () => stayOnPage || leave();
    return (
      <Screen
        route={route}
        onSuccess={(message) => {
          leave();
          throwToast({ kind: 'success', message });
        }}
        onError={(message) => {
          leaveUnlessStaying();
          throwToast({ kind: 'error', message });
        }}
        onUnknown={(message) => {
          leaveUnlessStaying();
          throwToast({ kind: 'info', message });
        }}
      />
    );
  };
}
