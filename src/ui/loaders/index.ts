export { CheckmarkLoader } from './CheckmarkLoader';
export { PageLoader } from './PageLoader';
export { PageLoaderContext, PageLoaderProvider, usePageLoader, usePageLoaderContext } from './PageLoaderContext';
