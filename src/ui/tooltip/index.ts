export { KebabButton } from './KebabButton';
export { Tooltip } from './Tooltip';
