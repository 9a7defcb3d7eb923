export { useCreatePayeeDrawerScreens } from './bills/newPayee/useCreatePayeeDrawerScreens';
export { NewFriendScreen } from './members/NewFriendScreen';
export { mayHaveBeenAdded } from './useHandleAddedReceiver';
