import type { ComponentType } from 'react';
import { useGoBackIfFocused } from '@/hooks/navigation/useGoBackIfFocused';
import { useToasts } from '@/hooks/useToasts';

/** What every service of an account is given. Each callback takes the text that tells the member how it ended. */
export interface ServiceProps {
  route: { params: { id: string } };
  onSuccess(message: string): void;
  onError(message: string): void;
  /** For a request without an answer, which the bank may have carried out. */
  onUnknown(message: string): void;
}

/** Shows the outcome of a service above the account's screen. With `stayOnPage` only a success leaves the service. */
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
