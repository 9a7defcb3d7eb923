export { ADD_WIRE_RECIPIENT } from './recipients/AddWireRecipientForm';
