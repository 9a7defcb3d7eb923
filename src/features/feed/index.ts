export { ActionItemRow, ActionItemRowToggle } from './cards/ActionItemRow';
