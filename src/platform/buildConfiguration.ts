import Constants from 'expo-constants';
import type { BuildKey } from '../../tenants/keys';

export type { BuildKey };

/** What this build was made with. An absent key and an empty one read alike: as absent. */
export const buildConfiguration: Readonly<Partial<Record<BuildKey, string>>> = Constants.expoConfig?.extra ?? {};
