import 'expo';
import { AppRegistry } from 'react-native';
import { App } from '@/application/App';
import { runInBrowser } from '@/platform/runInBrowser';

const NAME = 'quelm';

AppRegistry.registerComponent(NAME, () => App);
runInBrowser(NAME);
