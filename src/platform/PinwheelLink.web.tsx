/** A browser has no kit. */
export { PracticePinwheelLink as PinwheelLink } from './PracticePinwheelLink';
