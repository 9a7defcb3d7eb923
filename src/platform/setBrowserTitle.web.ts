import { AppRegistry, type RootTag } from 'react-native';

/** Draws the registered component into the page. */
export function setBrowserTitle(name: string): void {
  // In a browser the root is an element, which the types of the phone don't know.
  const rootTag = document.getElementById('root') as unknown as RootTag;
  AppRegistry.runApplication(name, { initialProps: {}, rootTag });
}
