import Constants from 'expo-constants';
import type { BuildKey } from '../../tenants/keys';

export type { BuildKey };

/** Configuration values of this build. Empty ones are undefined. */
export const buildConfiguration: Readonly<Partial<Record<BuildKey, string>>> = Constants.expoConfig?.extra ?? {};
