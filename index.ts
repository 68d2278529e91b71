// Import the background work first: Android may start it in a process that never shows a screen.
import '@/notifications/task';
import '@expo/metro-runtime';
import { registerRootComponent } from 'expo';
import React from 'react';

import { App } from '@/shell/App';

// Marks React as an ES module. Otherwise a hundred of the router's files would each copy its exports.
Object.assign(React, { __esModule: true, default: React });

registerRootComponent(App);
