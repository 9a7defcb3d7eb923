export type BiometryType = 'FaceID' | 'TouchID' | 'Biometrics';

export interface SensorState {
  available: boolean;
  biometryType?: BiometryType;
  /** The system's error message or code if the sensor is unavailable. */
  error?: string;
}

export interface PromptResult {
  success: boolean;
  error?: string;
}

interface SigningResult {
  /** Undefined if the member cancelled the prompt or wasn't recognised. */
  signature?: string;
  /** True if the key pair can't be used any more, for instance because a fingerprint was added to the phone. */
  isKeyInvalidated?: boolean;
}

/**
 * The phone's face or fingerprint sensor, and the application's only key pair, which it protects. The device passcode
 * is never accepted instead.
 */
export interface BiometricSensor {
  /** Substrings of the error message of a phone without an enrolled face or fingerprint. */
  notEnrolledErrors: readonly string[];
  readState(): Promise<SensorState>;
  /** Rejects if the system can't show the prompt, for instance after too many attempts. */
  prompt(message: string): Promise<PromptResult>;
  /** Resolves with true if a key pair exists, even if it may have been invalidated. */
  hasKeys(): Promise<boolean>;
  /** Creates a key pair, which replaces the existing one. Resolves with the public key in Base64. */
  createKeys(): Promise<string>;
  /** Shows a biometric prompt, and signs the text. Rejects if the prompt can't be shown. */
  sign(message: string, text: string): Promise<SigningResult>;
  /** Opens the system settings, where the member can enrol a face or fingerprint. */
  openSettings(): Promise<void>;
}
