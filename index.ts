import 'expo';
import { AppRegistry } from 'react-native';
import { App } from '@/application/App';
import { setBrowserTitle } from '@/platform/setBrowserTitle';

const NAME = 'quelm';

AppRegistry.registerComponent(NAME, () => App);
setBrowserTitle(NAME);
