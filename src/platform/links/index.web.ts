import type { Links } from './types';

export const links: Links = {
  async open(address) {
    // Calls, messages and maps go to the computer's own programs and leave the page where it is.
    if (!/^https?:/i.test(address)) {
      window.location.assign(address);
      return;
    }
    const page = window.open(address, '_blank');
    if (!page) throw new Error('The browser did not open the address.');
    page.opener = null;
  },
  leaveFor: async (address) => window.location.assign(address),
  openAppSettings: noSettings,
  openLocationSettings: noSettings,
  // The router reads the page's address by itself.
  initial: async () => null,
  onOpen: () => () => {},
};

async function noSettings(): Promise<void> {
  throw new Error('A page cannot open the settings of the browser.');
}
