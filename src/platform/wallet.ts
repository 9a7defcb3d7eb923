import { Platform } from 'react-native';
import { findNativeModule } from './partnerKit';
import type { Wallet } from './wallet.types';

/** The native wallet module. Apple and Google only provide it to banks, so it can be missing in a build. */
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
    // `{}` is for optional details, which no bank provides. Google's wallet gets the card in `finalizeAddCard`.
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
