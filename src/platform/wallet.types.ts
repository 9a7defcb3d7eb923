export interface WalletCard {
  cardholderName: string;
  /** Last four digits of the card number. */
  primaryAccountSuffix: string;
  /** Card brand, such as "Visa". */
  paymentNetwork: string;
  /** Name of the card in the wallet. */
  cardDescription: string;
}

/** Data from Apple's wallet for the provisioning request to the bank. */
export interface AppleWalletRequest {
  nonce: string;
  nonceSignature?: string;
  certificate?: string;
}

/** Data from Google's wallet for the provisioning request to the bank. */
export interface GoogleWalletRequest {
  activeWalletId?: string;
  stableHardwareId?: string;
}

type WalletRequest = AppleWalletRequest | GoogleWalletRequest;

export interface AppleWalletAnswer {
  activationData: string;
  encryptedPassData: string;
  ephemeralPublicKey: string;
}

export interface GoogleWalletAnswer {
  opaquePaymentCard: string;
  last4: string;
}

interface Subscription {
  remove(): void;
}

/**
 * Adds a card to the phone's wallet: `initializeAddCard` opens the wallet, `onInitializeCard` returns data for a
 * request to the bank, and `finalizeAddCard…` passes on the response. None of this data may be stored.
 */
export interface Wallet {
  /** The feature flag that enables this type of wallet. */
  feature: string;
  /** Resolves with true if the phone has a wallet that accepts cards. */
  hasPermission(): Promise<boolean>;
  initializeAddCard(card: WalletCard): void;
  finalizeAddCardIOS(answer: AppleWalletAnswer): void;
  finalizeAddCardAndroid(answer: GoogleWalletAnswer, cardDescription: string): void;
  onInitializeCard(listener: (request: WalletRequest) => void): Subscription;
  /** Calls the listener with debug messages from the wallet. */
  onMessage(listener: (message: { msg?: string }) => void): Subscription;
}
