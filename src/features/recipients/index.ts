export { useACHDestinationDrawer } from './details/useACHDestinationDrawer';
export { useNewACHRecipientDrawer } from './newRecipient/useNewACHRecipientDrawer';
export { RecipientSelection } from './selection/RecipientSelection';
export { useContinueToPayment } from './selection/useContinueToPayment';
