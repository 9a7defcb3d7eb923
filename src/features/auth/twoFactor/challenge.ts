import { type ApiError, createRecordReader, getServerMessage } from '@/library';

/** Where a code can be sent, or a set of backup codes. */
export interface TwoFactorDevice {
  id: string;
  name: string;
}

/** What the server answers while it wants more than the password. */
interface TwoFactorChallenge {
  /** Says where the code went, once it has been sent. Empty when the server doesn't. */
  message: string;
  devices: TwoFactorDevice[];
}

const readDevice = createRecordReader<TwoFactorDevice>({ id: 'id', name: 'label' });
const readDevices = createRecordReader<{ devices?: TwoFactorDevice[] }>({ 'devices?': [readDevice] });

/** Nothing when the error is any other. */
export function parseChallenge(error: ApiError | undefined): TwoFactorChallenge | undefined {
  if (error?.id !== 'two_factor_authentication_required') {
    return undefined;
  }
  return { message: getServerMessage(error), devices: readDevices(error).devices ?? [] };
}

/** Connects the steps of a challenge with whatever it guards. Nothing here rejects. */
export interface TwoFactorAuthApi {
  /** Has a code sent. That it was sent is told by an error: the challenge, with the text for the member. */
  requestOTP(deviceId: string): Promise<{ error?: ApiError }>;
  /** After a success the prompt has been closed. */
  submitOTP(deviceId: string, code: string): Promise<{ error?: ApiError }>;
  cancel(): void;
  loading: boolean;
}
