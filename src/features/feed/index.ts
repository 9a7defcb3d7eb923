export { ActionItemRow, ActionItemRowToggle } from './cards/ActionItemRow';
export { useAgentIQNavigation } from './header/useAgentIQNavigation';
