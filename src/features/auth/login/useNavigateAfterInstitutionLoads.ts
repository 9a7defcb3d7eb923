import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { useFetchInstitution, useInstitution, useInstitutionFetchOutcome } from '@/library';

/**
 * Returns a press handler that calls `lead` once the institution has loaded. After an error, the next press fetches the
 * institution again.
 */
export function useNavigateAfterInstitutionLoads<Way>(lead: (way: Way) => void) {
  const { t } = useL10n();
  const { throwToast } = useToasts();
  const { isFocused } = useNavigation();
  const isKnown = useInstitution() !== null;
  const hasFailed = useInstitutionFetchOutcome() === 'failed';
  const { send } = useFetchInstitution();
  const [tapped, setTapped] = useState<Way>();

  const start = useEffectEvent(() => {
    if (!isKnown) {
      send('public');
    }
  });
  useEffect(() => start(), []);

  const proceed = useEffectEvent((way: Way) => {
    setTapped(undefined);
    // The member opened another screen while the record was loading.
    if (!isFocused()) {
      return;
    }
    if (isKnown) {
      lead(way);
    } else {
      throwToast({ kind: 'info', message: t('login-toast-error-link', 'Failed to open link') });
    }
  });
  useEffect(() => {
    if (tapped !== undefined && (isKnown || hasFailed)) {
      proceed(tapped);
    }
  }, [tapped, isKnown, hasFailed]);

  return (way: Way) => {
    if (isKnown) {
      lead(way);
    } else {
      setTapped(way);
      send('public');
    }
  };
}
