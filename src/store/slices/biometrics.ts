import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

interface BiometricsState {
  /** Public key for biometric sign-in on this device, without the PEM header. */
  devicePublicKey: string | null;
  enrolledUsers: string[];
}

const initialState: BiometricsState = { devicePublicKey: null, enrolledUsers: [] };

const slice = createSlice({
  name: 'biometrics',
  initialState,
  reducers: {
    /** Removes all enrolled users if the key is new, because they enrolled with the previous one. */
    enrollDevicePublicKey(state, { payload: { publicKey } }: PayloadAction<{ publicKey: string }>) {
      return publicKey && publicKey !== state.devicePublicKey
        ? { devicePublicKey: publicKey, enrolledUsers: [] }
        : state;
    },
    /** Removes an invalidated key pair, and all users who enrolled with it. */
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
