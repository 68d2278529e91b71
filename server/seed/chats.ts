type Line = [side: 'buyer' | 'seller', minutesAgo: number, body: string, unread?: 'unread'];

interface Chat {
  /** How the title of the listing begins. */
  about: string;
  /** The buyer's name. */
  from: string;
  lines: Line[];
}

/** Conversations that are already under way when the marketplace opens. */
export const CHATS: Chat[] = [];
