/*
 * Implements the wallet for browsers, where no card can be added: permission is always refused,
 * and the other methods do nothing.
 */
import type { Wallet } from './wallet.types';

const subscribeToNothing = () => ({ remove() {} });

export const wallet: Wallet = {
  feature: 'mobile_android_in_app_provisioning',
  hasPermission: async () => false,
  initializeAddCard() {},
  finalizeAddCardIOS() {},
  finalizeAddCardAndroid() {},
  onInitializeCard: subscribeToNothing,
  onMessage: subscribeToNothing,
};
