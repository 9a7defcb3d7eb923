export { createTravelNoteForm } from './form';
