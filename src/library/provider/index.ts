export { ComposeProviders } from './ComposeProviders';
export { LibraryProvider } from './LibraryProvider';
export { nativePlatform, PLATFORM } from './platform';
