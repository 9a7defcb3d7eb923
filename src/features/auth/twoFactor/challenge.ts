import { type ApiError, createRecordReader, getServerMessage } from '@/library';

/** A device that receives one-time codes, or the member's list of backup codes. */
export interface TwoFactorDevice {
  id: string;
  name: string;
}

/** The server's error response if a second factor is required. */
interface TwoFactorChallenge {
  /** Describes where the code was sent. Empty if the server doesn't describe it. */
  message: string;
  devices: TwoFactorDevice[];
}

const readDevice = createRecordReader<TwoFactorDevice>({ id: 'id', name: 'label' });
const readDevices = createRecordReader<{ devices?: TwoFactorDevice[] }>({ 'devices?': [readDevice] });

/** Returns undefined if the error doesn't require a second factor. */
export function parseChallenge(error: ApiError | undefined): TwoFactorChallenge | undefined {
  if (error?.id !== 'two_factor_authentication_required') {
    return undefined;
  }
  return { message: getServerMessage(error), devices: readDevices(error).devices ?? [] };
}

/** Requests of a sign-in or a re-authentication with two factors. The promises never reject. */
export interface TwoFactorAuthApi {
  /** Requests a one-time code. If the code was sent, `error` is the challenge, with a message for the member. */
  requestOTP(deviceId: string): Promise<{ error?: ApiError }>;
  /** Submits a code. After a success, the screen closes automatically. */
  submitOTP(deviceId: string, code: string): Promise<{ error?: ApiError }>;
  cancel(): void;
  loading: boolean;
}
