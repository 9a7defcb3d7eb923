/** A browser has no kit. */
export { MockPinwheelLink as PinwheelLink } from './MockPinwheelLink';
