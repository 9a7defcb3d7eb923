/*
 * Holds the form for a new travel notice, changes its countries on each toggle and sends it to the
 * bank once validation succeeds.
 */
import { useCreateTravelNote } from '@/hooks/cardTravelNotes/travelNoteRequests';
import { modules } from '@/library';
import { type Country, toggleCountry } from './countries/countries';

/** Manages the form for a new travel notice. */
export function useCardTravelNotes(cardId: string) {
  const form = modules.travelNotes.createTravelNoteForm.useForm();
  const { send, loading } = useCreateTravelNote(cardId);

  const onToggleCountry = (country: Omit<Country, 'flag'>) => {
    const countries = toggleCountry(form.values.travelDestinationCodes ?? {}, country);
    // Stores null instead of an empty record once the last country is removed. The next toggle
    // reads null as an empty record.
    form.setFieldValue('travelDestinationCodes', Object.keys(countries).length > 0 ? countries : null);
  };

  const onSubmit = async () => {
    const result = await form.submitForm();
    // A failed validation sends nothing. After a successful one, the country codes are sent in the
    // order of selection, without their names.
    if (result.success) {
      const { startDate, endDate, travelDestinationCodes } = result.values;
      send({
        end_date: endDate ?? '',
        start_date: startDate ?? '',
        travel_destination_codes: Object.keys(travelDestinationCodes ?? {}),
      });
    }
  };
  return { form, loading, onSubmit, onToggleCountry };
}
