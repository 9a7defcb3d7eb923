import { memo, type PropsWithChildren } from 'react';
import { useStore } from 'react-redux';
import { registerErrorHandlers } from '@/hooks/session/errorHandlers';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { LibraryProvider, nativePlatform, registerErrorPresenter } from '@/library';
import { showFirstError } from '@/ui/inputs/errorLines';
import { useMobileNetwork } from './useMobileNetwork';

registerErrorHandlers();
registerErrorPresenter(showFirstError);

/** Without `ttlMilliseconds`, responses aren't cached. */
const CONFIG = { network: { cache: {} } };

export const KVRLLibraryProvider = memo(function KVRLLibraryProvider({ children }: PropsWithChildren) {
  const network = useMobileNetwork();
  const toasts = useToasts();
  const store = useStore();
  const { l10n } = useL10n();
  return (
    <LibraryProvider
      platform={nativePlatform}
      network={network}
      toasts={toasts}
      store={store}
      config={CONFIG}
      translations={l10n}
    >
      {children}
    </LibraryProvider>
  );
});
