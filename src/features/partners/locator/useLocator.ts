import { useCallback, useEffect, useRef, useState } from 'react';
import { useIsUnmounted } from '@/hooks/navigation/useIsUnmounted';
import { useDebounce } from '@/hooks/useDebounce';
import type { Outcome } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { useErrorToast, useFeature, useReferenceTo } from '@/library';
import { getCurrentPosition } from '@/platform/geocodeAddress';
import type { Coordinates } from '@/platform/geocodeAddress.types';
import { sendFetchError } from '@/store/thunks/sendFetchError';
import type { Location } from './Location';
import { Locator } from './Locator';

interface Area {
  center: Coordinates;
  /** In degrees. */
  span: number;
}

const SURROUNDINGS = 0.25;
const STREET = 0.01;
/** Shown to those whose place nobody knows. */
const MIDTOWN: Area = { center: { latitude: 40.7537571, longitude: -73.9805325 }, span: 0.1 };

const PAUSE_MS = 500;
/** So long, all wait for the slowest network: each may bring a type of its own, whose filter pushes the list down. */
const PATIENCE_MS = 2000;
const NONE: readonly Location[] = [];

/** A map that was sent somewhere comes to rest not quite there. */
const isNearby = (one: Coordinates = MIDTOWN.center, other: Coordinates) =>
  Math.hypot(one.latitude - other.latitude, one.longitude - other.longitude) < MIDTOWN.span / 10;

/** What the networks have found during this visit, and how the last search ended. */
function useSearch() {
  const { featureEnabled } = useFeature();
  const [locations, setLocations] = useState<readonly Location[]>([]);
  const [outcome, setOutcome] = useState<Outcome>('awaited');
  const [isPatient, setIsPatient] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsPatient(false), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);
  // Servers write these names in either way.
  const isOffered = (name: string) => featureEnabled({ or: [name, name.replaceAll('_', '-')] });
  const [locator] = useState(() => new Locator(setLocations, isOffered));
  const last = useRef<Coordinates>(undefined);
  // Keeps its identity: the effect that finds the member calls it.
  const search = useCallback(
    async (place: Coordinates) => {
      last.current = place;
      setOutcome('awaited');
      const next = await locator.query(place).then(
        () => 'answered' as const,
        (error: unknown) => {
          sendFetchError('locator', error);
          return 'failed' as const;
        },
      );
      if (last.current === place) {
        setOutcome(next);
        setIsPatient(false);
      }
    },
    [locator],
  );
  return {
    locations: isPatient ? NONE : locations,
    outcome,
    search,
    searchAgain: () => last.current && search(last.current),
  };
}

export function useLocator() {
  const { t } = useL10n();
  const refusal = useErrorToast();
  const { search, ...found } = useSearch();
  const [selected, setSelected] = useState<Location>();
  const [ownPlace, setOwnPlace] = useState<Coordinates>();
  const latestPlace = useReferenceTo(ownPlace);
  /** Where the map was last sent. The member may have moved it since. */
  const [area, setArea] = useState<Area>();

  /** Where the middle of the map has come to rest. */
  const restingPlace = useRef<Coordinates>(undefined);
  const isExactAsked = useRef(false);
  const hasLeft = useIsUnmounted();
  const wasTold = useRef(false);
  const isListShown = !selected;
  useEffect(() => {
    if (!isListShown) {
      return;
    }
    getCurrentPosition().then((found) => {
      // A phone that can't tell it now was there a moment ago.
      const place = found === 'unknown' ? (latestPlace.current ?? found) : found;
      const isKnown = typeof place === 'object';
      if (place === 'refused' && !wasTold.current) {
        wasTold.current = true;
        refusal.tell(
          t(
            'atm-branch-locator-toast-error-location',
            'Failed to access location. You may need to enable location services.',
          ),
        );
      }
      if (isKnown) {
        refusal.takeBack();
      }
      const next = isKnown ? { center: place, span: SURROUNDINGS } : MIDTOWN;
      // Whoever comes back from a place finds the distances and the map as they left them.
      setOwnPlace((current) => (isKnown ? (current ?? place) : undefined));
      setArea((current) => current ?? next);
      search(next.center);
      if (place === 'refused' || isExactAsked.current) {
        return;
      }
      isExactAsked.current = true;
      // Only the distances wait for it, unless nothing else is known.
      getCurrentPosition({ isExact: true }).then((exact) => {
        isExactAsked.current = typeof exact === 'object';
        if (typeof exact !== 'object' || hasLeft()) {
          return;
        }
        setOwnPlace(exact);
        if (!isKnown && isNearby(restingPlace.current, next.center)) {
          setArea((current) => (current === next ? { center: exact, span: SURROUNDINGS } : current));
          search(exact);
        }
      });
    });
  }, [isListShown, t, refusal, search, latestPlace, hasLeft]);

  const searchSoon = useDebounce(search, PAUSE_MS);

  return {
    ...found,
    area,
    ownPlace,
    /** What distances are measured from. */
    userLocation: ownPlace ?? MIDTOWN.center,
    selected,
    followMap(middle: Coordinates) {
      restingPlace.current = middle;
      searchSoon(middle);
    },
    toggleDetail(location?: Location) {
      setSelected(location);
      if (location) {
        const { latitude, longitude } = location;
        setArea({ center: { latitude, longitude }, span: STREET });
      }
    },
  };
}
