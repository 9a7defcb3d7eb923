import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { useFetchInstitution, useInstitution, useInstitutionFetchOutcome } from '@/library';

/** Lets `lead` follow a tap as soon as the institution has said where to. Until then it is asked again. */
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
    // Whoever has gone on to something else stays there.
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
