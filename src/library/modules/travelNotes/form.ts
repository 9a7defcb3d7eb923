/*
 * Builds the travel note form, which starts with all three values null and passes validation only
 * once both dates and between one and 19 countries are set.
 */
import { mixed, object, string } from 'yup';
import { createForm } from '../../forms/createForm';

interface TravelNoteValues {
  /** Format: "2024-03-05". */
  startDate: string | null;
  endDate: string | null;
  /** Country names by country code, in the order of selection. */
  travelDestinationCodes: Record<string, string> | null;
}

/**
 * Inclusive limit: 19 countries pass, 20 fail.
 */
const MOST_COUNTRIES = 19;

const initialValues: TravelNoteValues = { startDate: null, endDate: null, travelDestinationCodes: null };

/**
 * Null and undefined count as 0, so an untouched field fails the `some` test with "Destination
 * required." but passes the upper limit.
 */
const countCountries = (countries: object | null | undefined) => Object.keys(countries ?? {}).length;

const validationSchema = object({
  endDate: string().nullable().required('End date required.'),
  startDate: string().nullable().required('Start date required.'),
  travelDestinationCodes: mixed<object>()
    .nullable()
    .test('some', 'Destination required.', (countries) => countCountries(countries) > 0)
    .test(
      'not too many',
      'Maximum number of countries selected.',
      (countries) => countCountries(countries) <= MOST_COUNTRIES,
    ),
});

export const createTravelNoteForm = createForm({ initialValues, validationSchema });
