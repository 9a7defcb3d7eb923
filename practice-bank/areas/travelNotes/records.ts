export interface TravelNote {
  /** 2024-03-05 */
  start_date: string;
  end_date: string;
  travel_destination_codes: string[];
}

/** Where each card will be used abroad, by the card's id. */
export function createTravelNotes() {
  return new Map<string, TravelNote>();
}
