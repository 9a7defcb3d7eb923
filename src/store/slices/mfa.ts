import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { reuseEqualParts } from '@/library';

/** A second factor for the sign-in, which receives or generates one-time codes. */
export interface MFADevice {
  id: string;
  type: 'phone' | 'email' | 'totp' | 'static';
  /** Phone number or email address. */
  value?: string;
  /** Name of the authenticator app. */
  name?: string;
}

/** A new phone that hasn't been confirmed with a code yet. */
export interface PendingMFADevice {
  /** Result of the request: "invalid" if the phone number was rejected, or else `CODE_REQUESTED`. */
  id: string;
  /** Value from the server, sent back unchanged with the code. */
  seed?: unknown;
  message?: string;
  phone?: string;
  error?: string;
}

interface MFAState {
  activatingDevice?: PendingMFADevice;
  devices: MFADevice[];
}

const initialState: MFAState = { devices: [] };

const slice = createSlice({
  name: 'mfa',
  initialState,
  reducers: {
    activateDevice(state, { payload }: PayloadAction<PendingMFADevice>) {
      state.activatingDevice = payload;
    },
    confirmDevice(state, { payload }: PayloadAction<Partial<PendingMFADevice>>) {
      // Undefined if the member closed the drawer before the response arrived.
      if (state.activatingDevice) {
        Object.assign(state.activatingDevice, payload);
      }
    },
    clearActivatingDevice(state) {
      delete state.activatingDevice;
    },
    receive(state, { payload }: PayloadAction<{ results: MFADevice[] }>) {
      state.devices = reuseEqualParts(state.devices, payload.results);
    },
    addDevice(state, { payload }: PayloadAction<MFADevice>) {
      state.devices.push(payload);
    },
    removeDevice(state, { payload }: PayloadAction<Pick<MFADevice, 'id'>>) {
      state.devices = state.devices.filter(({ id }) => id !== payload.id);
    },
  },
});

export const { actions, reducer } = slice;

interface StateWithMFA {
  mfa: MFAState;
}

export function selectMFADevices(state: StateWithMFA): MFADevice[] {
  return state.mfa.devices;
}

export function selectMFAActivatingDevices(state: StateWithMFA): PendingMFADevice | undefined {
  return state.mfa.activatingDevice;
}

/** True for the backup codes, which the server lists as a separate device. */
export function isRecoveryCodes(deviceId: string): boolean {
  return deviceId.includes('StaticDevice');
}
