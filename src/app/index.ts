import '@/platform/builtIns';
import 'expo';
import { AppRegistry, Platform, type RootTag } from 'react-native';
import { withCrashReporter } from '@/platform/crashReporter';
import { App } from './App';
import { start } from './start';

start();

const Root = withCrashReporter(App);
AppRegistry.registerComponent('kiv_app', () => Root);

// Phones start the component themselves, by its name.
if (Platform.OS === 'web') {
  const rootTag = document.getElementById('root') as unknown as RootTag;
  AppRegistry.runApplication('kiv_app', { initialProps: {}, rootTag });
}
