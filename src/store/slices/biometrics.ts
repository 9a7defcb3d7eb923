import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

interface BiometricsState {
  /** The public half of the key pair that this device signs in with, as the system made it. */
  devicePublicKey: string | null;
  enrolledUsers: string[];
}

const initialState: BiometricsState = { devicePublicKey: null, enrolledUsers: [] };

const slice = createSlice({
  name: 'biometrics',
  initialState,
  reducers: {
    /** Everybody enrolled with the pair before it, which can't sign for them any more. */
    enrollDevicePublicKey(state, { payload: { publicKey } }: PayloadAction<{ publicKey: string }>) {
      return publicKey && publicKey !== state.devicePublicKey
        ? { devicePublicKey: publicKey, enrolledUsers: [] }
        : state;
    },
    /** The pair is worthless, for whoever enrolled with it. */
    forgetDevicePublicKey: () => initialState,
    addUser(state, { payload }: PayloadAction<{ userId: string }>) {
      state.enrolledUsers.push(payload.userId);
    },
    removeUser(state, { payload }: PayloadAction<{ userId: string }>) {
      state.enrolledUsers = state.enrolledUsers.filter((userId) => userId !== payload.userId);
    },
  },
});

export const { actions, reducer } = slice;

interface StateWithBiometrics {
  biometrics: BiometricsState;
}

export function selectDevicePublicKey(state: StateWithBiometrics): string | null {
  return state.biometrics.devicePublicKey;
}

export function selectUserIsEnrolled(state: StateWithBiometrics, userId?: string): boolean {
  return Boolean(userId) && state.biometrics.enrolledUsers.some((enrolled) => enrolled === userId);
}
