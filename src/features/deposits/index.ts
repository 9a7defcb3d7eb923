export { useMiSnap } from './capture/useMiSnap';
