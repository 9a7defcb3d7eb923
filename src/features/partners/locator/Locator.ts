/*
 * Asks the networks behind the enabled features for locations, merges the responses into one map,
 * and reports the visible part through `onChange` after each response. The map outlives a single
 * query, so results from earlier places stay.
 */
import type { Coordinates } from '@/platform/geocodeAddress.types';
import { getAllpoint } from './allpoint';
import { getCoop } from './coop';
import { getId, type Location } from './Location';
import { getMoneypass } from './moneypass';

/**
 * The keys are the values of `Location['network']`, so an offer's network selects its request
 * function directly.
 */
const NETWORKS = { COOP: getCoop, MONEYPASS: getMoneypass, ALLPOINT: getAllpoint };

interface Offer {
  feature: string;
  network: Location['network'];
  types: Location['type'][];
}

/** Types of locations that each feature flag enables. */
const OFFERS: readonly Offer[] = [
  { feature: 'coop_locator_branch', network: 'COOP', types: ['Shared Branch'] },
  { feature: 'coop_locator_atm', network: 'COOP', types: ['ATM'] },
  { feature: 'moneypass_locator_atm', network: 'MONEYPASS', types: ['ATM', 'Deposit Taking ATM'] },
  { feature: 'allpoint_locator_atm', network: 'ALLPOINT', types: ['ATM'] },
];

/** Collects the locations that the networks return for each searched position. */
export class Locator {
  readonly #offers: readonly Offer[];
  readonly #onChange: (locations: Location[]) => void;
  /**
   * Keyed by `getId`. A later location with the same id replaces the earlier one but keeps its
   * place in the order.
   */
  readonly #locations = new Map<string, Location>();

  constructor(onChange: (locations: Location[]) => void, featureEnabled: (feature: string) => boolean) {
    this.#onChange = onChange;
    this.#offers = OFFERS.filter(({ feature }) => featureEnabled(feature));
  }

  /** Searches all networks, and adds each response as it arrives. Rejects afterwards if a request has failed. */
  async query(place: Coordinates): Promise<void> {
    // COOP has two offers but is asked once. Without enabled offers no request is sent, and
    // `query` resolves without calling `onChange`.
    const networks = new Set(this.#offers.map(({ network }) => network));
    const answers = await Promise.allSettled(
      [...networks].map(async (network) => this.updateLocations(await NETWORKS[network](place))),
    );
    for (const answer of answers) {
      if (answer.status === 'rejected') {
        throw answer.reason;
      }
    }
  }

  updateLocations(locations: readonly Location[]): void {
    for (const location of locations) {
      this.#locations.set(getId(location), location);
    }
    this.#onChange(this.getVisibleLocations());
  }

  getVisibleLocations(): Location[] {
    // Responses are stored unfiltered. With only the branch feature enabled, COOP's ATMs are in
    // the map but are left out here.
    return [...this.#locations.values()].filter(({ network, type }) =>
      this.#offers.some((offer) => offer.network === network && offer.types.includes(type)),
    );
  }
}
