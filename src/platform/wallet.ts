import { Platform } from 'react-native';
import { findNativeModule } from './partnerKit';
import type { Wallet } from './wallet.types';

/** The native part, which each phone maker gives to banks alone. A build without it has no wallet. */
interface RtnWalletModule {
  hasPermission(): Promise<boolean>;
  initializeAddCard(...card: unknown[]): void;
  finalizeAddCard(...answer: string[]): void;
  addListener<Event>(name: string, listener: (event: Event) => void): { remove(): void };
}

const getModule = () => findNativeModule<RtnWalletModule>('RtnWallet');

const isApple = Platform.OS === 'ios';
const NOTHING = { remove() {} };

export const wallet: Wallet = {
  feature: isApple ? 'mobile_ios_in_app_provisioning' : 'mobile_android_in_app_provisioning',
  hasPermission: async () => (await getModule()?.hasPermission()) ?? false,
  initializeAddCard({ cardholderName, primaryAccountSuffix, paymentNetwork, cardDescription }) {
    // The last one is for details that no bank has given yet. Google's wallet learns of the card at the end.
    const card = isApple ? [cardholderName, primaryAccountSuffix, paymentNetwork, cardDescription, {}] : [];
    getModule()?.initializeAddCard(...card);
  },
  finalizeAddCardIOS({ activationData, encryptedPassData, ephemeralPublicKey }) {
    getModule()?.finalizeAddCard(activationData, encryptedPassData, ephemeralPublicKey);
  },
  finalizeAddCardAndroid({ opaquePaymentCard, last4 }, cardDescription) {
    getModule()?.finalizeAddCard(opaquePaymentCard, last4, cardDescription);
  },
  onInitializeCard: (listener) => getModule()?.addListener('onInitializeCard', listener) ?? NOTHING,
  onMessage: (listener) => getModule()?.addListener('onMessage', listener) ?? NOTHING,
};
