// Background work first: the system may start it in a process that never draws a screen.
import '@/notifications/task';
import '@expo/metro-runtime';
import { registerRootComponent } from 'expo';
import React from 'react';

import { App } from '@/shell/App';

// A hundred of the router's files would each copy all of React, unless it says that it is a module.
Object.assign(React, { __esModule: true, default: React });

registerRootComponent(App);
