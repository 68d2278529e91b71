// Background work first: the system may start it in a process that never draws a screen.
import '@/notifications/task';
import '@expo/metro-runtime';
import { registerRootComponent } from 'expo';

import { App } from '@/shell/App';

registerRootComponent(App);
