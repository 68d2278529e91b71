import { showAlert } from '../alerts';
import { say } from '../page/draw';
import type { Links } from './types';

export const links: Links = {
  async open(address) {
    // Calls, messages and maps go to the computer's own programs and leave the page where it is.
    if (!/^https?:/i.test(address)) {
      window.location.assign(address);
      return;
    }
    // A browser may hold back what opens long after a press, and says so itself.
    window.open(address, '_blank', 'noopener');
  },
  leaveFor: async (address) => window.location.assign(address),
  openAppSettings: tellOfSettings,
  openLocationSettings: tellOfSettings,
  // The router reads the page's address by itself.
  newest: () => null,
  forgetNewest() {},
};

/** A page can't open them. */
async function tellOfSettings(): Promise<void> {
  showAlert(
    say('أذونات الموقع في المتصفح', 'Site permissions'),
    say(
      'ستجدها بجوار عنوان الصفحة في أعلى المتصفح.',
      'You’ll find them next to the address at the top of your browser.',
    ),
  );
}
