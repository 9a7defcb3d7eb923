export { KitchenSink } from './KitchenSink';
