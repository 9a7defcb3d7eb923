import 'expo';
import { AppRegistry } from 'react-native';
import { App } from '@/application/App';
import { showInBrowser } from '@/platform/showInBrowser';

const NAME = 'quelm';

AppRegistry.registerComponent(NAME, () => App);
showInBrowser(NAME);
