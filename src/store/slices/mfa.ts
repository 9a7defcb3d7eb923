import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { reuseEqualParts } from '@/library';

/** A device or address to which the server sends codes, or that makes them. */
export interface MFADevice {
  id: string;
  type: 'phone' | 'email' | 'totp' | 'static';
  /** The phone number or e-mail address. */
  value?: string;
  /** The authenticator's name. */
  name?: string;
}

/** A phone that is being added and waits for its code. */
export interface PendingMFADevice {
  /** What the server answered: that a code was sent, or "invalid" for a refused number. */
  id: string;
  /** The server's own, sent back unchanged with the code. */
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
      // A refusal may arrive after the drawer was closed, and then there is nothing left to confirm.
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

/** Backup codes are listed as a device of their own. */
export function isRecoveryCodes(deviceId: string): boolean {
  return deviceId.includes('StaticDevice');
}
