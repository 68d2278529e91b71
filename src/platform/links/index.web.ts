import { showAlert } from '../alerts';
import { say } from '../page/draw';
import type { Links } from './types';

export const links: Links = {
  async open(address) {
    // Phone calls, messages and maps open in other programs, and the page stays.
    if (!/^https?:/i.test(address)) {
      window.location.assign(address);
      return;
    }
    // If the last press was too long ago, the browser blocks the new tab and tells the user.
    window.open(address, '_blank', 'noopener');
  },
  leaveFor: async (address) => window.location.assign(address),
  openAppSettings: explainSettings,
  openLocationSettings: explainSettings,
  // The router reads the page's address by itself.
  newest: () => null,
  forgetNewest() {},
};

/** A page can't open the browser's settings, so this says where they are. */
async function explainSettings(): Promise<void> {
  showAlert(
    say('أذونات الموقع في المتصفح', 'Site permissions'),
    say(
      'ستجدها بجوار عنوان الصفحة في أعلى المتصفح.',
      'You’ll find them next to the address at the top of your browser.',
    ),
  );
}
