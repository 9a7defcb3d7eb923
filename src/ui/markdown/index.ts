export { useLinking } from './useLinking';
export { VelMark } from './VelMark';
