/*
 * Gives the listing page its three ways to reach a seller: chat, phone call and WhatsApp. Only the
 * chat goes through the sign-in step and the shared action, so only it has a pending state.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { startChat } from '@/core/contact';
import { useSession } from '@/core/SessionProvider';
import { notifyError } from '@/kit/data/errors';
import { useAction } from '@/kit/data/useAction';
import { useSignInFirst } from '@/kit/data/useSignInFirst';
import { openExternal } from '@/kit/frames/links';
import { useInFront } from '@/kit/frames/useInFront';
import { whatsAppLink } from '@/locale/phones';
import { translate } from '@/locale/translate';

import { dial } from '../contact';
import type { KnownListing } from './model';

export interface Contact {
  /** Opens the conversation about the listing. `text` is sent as its first message. */
  openChat(text?: string): void;
  /** While a conversation is being opened, its first message, '' if there is none. Otherwise null. */
  pendingText: string | null;
  call(): void;
  openWhatsApp(): void;
}

/** Functions to contact a listing's seller. */
export function useContact(listing: KnownListing, trace: string | undefined): Contact {
  const router = useRouter();
  const inFront = useInFront();
  const signInFirst = useSignInFirst();
  const signedIn = useSession((session) => session.user !== null);
  const { run, busy } = useAction({ alerts: true });
  const [openingText, setOpeningText] = useState('');

  // Stores the text before the first await, so pendingText already holds the right message while
  // the request runs.
  async function start(text: string): Promise<void> {
    setOpeningText(text);
    // An empty text becomes undefined, and the chat is then started without a first message.
    const body = text ? translate(text) : undefined;
    const id = await startChat(listing.id, { body, trace });
    // Asked only after the wait: someone who has left the page meanwhile isn't pulled into the
    // chat.
    if (inFront()) router.push({ pathname: '/chat/[id]', params: { id } });
  }

  return {
    openChat: (text = '') => signInFirst(() => void run(() => start(text))),
    pendingText: busy ? openingText : null,
    // This call bypasses run, so its failures are reported here.
    call: () => void dial(listing, { signedIn, trace }).catch(notifyError),
    // Does nothing if the listing has no WhatsApp number.
    openWhatsApp: () =>
      listing.whatsapp && openExternal(whatsAppLink(listing.whatsapp, listing.market)),
  };
}
