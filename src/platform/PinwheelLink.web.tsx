/** Browser builds always use the mock, because the Pinwheel SDK is native. */
export { MockPinwheelLink as PinwheelLink } from './MockPinwheelLink';
