import { AppRegistry, type RootTag } from 'react-native';

/** Renders the registered root component in the browser page. */
export function renderRootInBrowser(name: string): void {
  // In browsers, the root tag is a DOM element, which React Native's types don't allow.
  const rootTag = document.getElementById('root') as unknown as RootTag;
  AppRegistry.runApplication(name, { initialProps: {}, rootTag });
}
