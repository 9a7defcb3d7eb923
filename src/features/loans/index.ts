export { useCanPayWithCard } from './useCanPayWithCard';
