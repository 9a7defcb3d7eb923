import 'expo';
import 'react-native-gesture-handler';
import { AppRegistry } from 'react-native';
import { App } from '@/application/App';
import { crashReporting } from '@/platform/crashReporting';
import { showInBrowser } from '@/platform/showInBrowser';

const NAME = 'quelm';

AppRegistry.registerComponent(NAME, () => (__DEV__ ? App : crashReporting.wrapRoot(App)));
showInBrowser(NAME);
