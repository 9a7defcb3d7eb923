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
  /** Visible range in each direction, in degrees. */
  span: number;
}

const SURROUNDINGS = 0.25;
const STREET = 0.01;
/** Default area if the member's position is unknown. */
const MIDTOWN: Area = { center: { latitude: 40.7537571, longitude: -73.9805325 }, span: 0.1 };

const PAUSE_MS = 500;
/** Maximum time that the list waits for all networks, because a type filter that appears later would move it. */
const PATIENCE_MS = 2000;
const NONE: readonly Location[] = [];

/** True if two positions are almost the same. A map doesn't stop exactly at the requested centre. */
const isNearby = (one: Coordinates = MIDTOWN.center, other: Coordinates) =>
  Math.hypot(one.latitude - other.latitude, one.longitude - other.longitude) < MIDTOWN.span / 10;

/** Returns all locations found since the screen was mounted, and the outcome of the last search. */
function useSearch() {
  const { featureEnabled } = useFeature();
  const [locations, setLocations] = useState<readonly Location[]>([]);
  const [outcome, setOutcome] = useState<Outcome>('awaited');
  const [isPatient, setIsPatient] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsPatient(false), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);
  // Servers write these feature flags with underscores or with hyphens.
  const isOffered = (name: string) => featureEnabled({ or: [name, name.replaceAll('_', '-')] });
  const [locator] = useState(() => new Locator(setLocations, isOffered));
  const last = useRef<Coordinates>(undefined);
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
  /** Area to which the app last moved the map. The member may have moved the map since. */
  const [area, setArea] = useState<Area>();

  /** Centre of the map after its last movement. */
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
      // If the position is unavailable now, the last known position is used.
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
      // Returning from the details of a location must not change the distances or the map.
      setOwnPlace((current) => (isKnown ? (current ?? place) : undefined));
      setArea((current) => current ?? next);
      search(next.center);
      if (place === 'refused' || isExactAsked.current) {
        return;
      }
      isExactAsked.current = true;
      // The exact position only updates the distances, unless the approximate position was unknown.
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
    /** Position from which distances are measured. */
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
