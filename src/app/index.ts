import { registerRootComponent } from 'expo';
import { LogBox } from 'react-native';
import { registerWechat } from '../common/device/wechat';
import { Start } from './Start';

// Forms get their list's refresh function as a route parameter, on purpose.
LogBox.ignoreLogs(['Non-serializable values were found in the navigation state']);

registerWechat();
registerRootComponent(Start);
