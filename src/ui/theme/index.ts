export { Colors } from './Colors';
export { Fonts } from './fonts';
export * as Shared from './sharedStyles';
export { sharedV2 } from './sharedV2';
