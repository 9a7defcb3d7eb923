export interface TravelNote {
  /** A date such as 2024-03-05. */
  start_date: string;
  end_date: string;
  travel_destination_codes: string[];
}

/** The travel notice of each card, by card id. */
export function createTravelNotes() {
  return new Map<string, TravelNote>();
}
