import { appActivity } from '@/platform/appState';
import { fonts } from '@/platform/fonts';

import { session } from './compose';

// The phone's own copies and the fonts are read while the router is still being built. A process that
// the system started for background work alone draws nothing and needs neither.
if (appActivity.isActive()) {
  void session.prepare();
  void fonts.load();
}
