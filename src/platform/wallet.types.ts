/** The card that the member wants to pay with by phone. */
export interface WalletCard {
  cardholderName: string;
  /** Its last four digits. */
  primaryAccountSuffix: string;
  /** Such as "Visa". */
  paymentNetwork: string;
  /** How the wallet names it. */
  cardDescription: string;
}

/** What Apple's wallet wants answered by the bank. */
export interface AppleWalletRequest {
  nonce: string;
  nonceSignature?: string;
  certificate?: string;
}

/** What Google's wallet wants answered by the bank. */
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
 * The wallet of the phone, which takes a card without anybody seeing its number. The member starts it, the wallet then
 * asks for the bank's answer, and whoever listens hands that over. What goes through here stays nowhere else.
 */
export interface Wallet {
  /** The feature by which the institution switches this kind of wallet on. */
  feature: string;
  /** Whether this phone can take a card. False on one without a wallet. */
  hasPermission(): Promise<boolean>;
  initializeAddCard(card: WalletCard): void;
  finalizeAddCardIOS(answer: AppleWalletAnswer): void;
  finalizeAddCardAndroid(answer: GoogleWalletAnswer, cardDescription: string): void;
  onInitializeCard(listener: (request: WalletRequest) => void): Subscription;
  /** What the wallet tells developers. */
  onMessage(listener: (message: { msg?: string }) => void): Subscription;
}
