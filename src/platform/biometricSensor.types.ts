export type BiometryType = 'FaceID' | 'TouchID' | 'Biometrics';

export interface SensorState {
  available: boolean;
  biometryType?: BiometryType;
  /** The system's own words for why the sensor can't be used. */
  error?: string;
}

export interface PromptResult {
  success: boolean;
  error?: string;
}

interface SigningResult {
  /** Missing when the member didn't show their face or finger. */
  signature?: string;
  /** The key pair will never sign again, for instance because a finger was added to the phone. */
  isKeyInvalidated?: boolean;
}

/**
 * The phone's sensor for faces or fingers, and the key pair that it guards. There is one pair for the whole application.
 * A passcode never takes the place of a face or a finger.
 */
export interface BiometricSensor {
  /** Part of the error of a phone that knows neither a face nor a finger yet. */
  notEnrolledErrors: readonly string[];
  readState(): Promise<SensorState>;
  /** Rejects when the system can't ask, as after too many attempts. */
  prompt(message: string): Promise<PromptResult>;
  /** Whether there is a pair. An invalidated one may still count. */
  hasKeys(): Promise<boolean>;
  /** Makes a pair, which takes the place of any earlier one, and gives its public key as text in Base64. */
  createKeys(): Promise<string>;
  /** Signs the text after a prompt of its own. Rejects when the system can't ask. */
  sign(message: string, text: string): Promise<SigningResult>;
  /** Opens the system's settings, where a face or a finger can be set up. */
  openSettings(): Promise<void>;
}
