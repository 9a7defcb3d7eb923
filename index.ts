/*
 * Registers `App` under a name, then hands that name to the browser renderer.
 */
import 'expo';
import { AppRegistry } from 'react-native';
import { App } from '@/application/App';
import { renderRootInBrowser } from '@/platform/renderRootInBrowser';

const NAME = 'quelm';

AppRegistry.registerComponent(NAME, () => App);
renderRootInBrowser(NAME);
