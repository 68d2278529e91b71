/*
 * Stores uploaded photos and voice notes in memory and sends each as a message that holds only its
 * address. Both upload routes check membership and blocking, validate the file, call save and then
 * sendMessage. The two get routes share fileHandler, which looks up the same map. The map belongs
 * to one chatMedia call, so the files last no longer than that instance.
 */
import { Hono } from 'hono';

import { MAX_BYTES } from '@/lib/fileSizes';

import { fileResponse, type StoredFile } from '../files';
import { member, refuse, text, type Call, type HonoEnv } from '../http';
import type { State } from '../state';
import { sendMessage } from './sendMessage';
import { ownConversation, refuseBlocked } from './talk';

/**
 * 61 seconds.
 */
const MAX_RECORDING_MS = 61_000;

/** Routes for photos and voice notes, which only the two members of a conversation can open. */
export function chatMedia(state: State): Hono<HonoEnv> {
  const files = new Map<string, StoredFile & { conversation: number }>();

  async function save(call: Call, conversation: number, folder: string, file: Blob) {
    const owner = member(call).id;
    // The address doubles as the map key and must match the path of the get route for that folder,
    // because fileHandler looks files up by request path.
    const uri = `/api/m/${folder}/${state.nextId()}`;
    const bytes = await file.arrayBuffer();
    files.set(uri, { conversation, owner, name: folder, type: file.type, bytes });
    return uri;
  }

  const fileHandler = (missingMessage: string) => (call: Call) => {
    const file = files.get(call.req.path);
    if (!file) return refuse(404, missingMessage);
    // Called for its check alone: a caller outside the conversation gets its 404 instead of the
    // file.
    ownConversation(state, call, file.conversation);
    return fileResponse(file);
  };

  return new Hono<HonoEnv>()
    .post('/api/m/conversations/:id/image', async (call) => {
      const conversation = ownConversation(state, call, call.req.param('id'));
      refuseBlocked(state, conversation);
      // A body that cannot be parsed as a form becomes null, so it ends in the 400 below rather
      // than in an exception.
      const form = await call.req.formData().catch(() => null);
      const file = form?.get('file');
      if (!(file instanceof Blob) || !file.type.startsWith('image/')) {
        return refuse(400, 'اختر صورة صالحة.');
      }
      if (file.size > MAX_BYTES.photo) refuse(413, 'الحد الأقصى لحجم الصورة 8 ميجابايت.');
      // Saved before the message is sent, so the address already works when the other side hears
      // of it.
      const image_uri = await save(call, conversation.id, 'chat-media', file);
      const body = text(form?.get('caption')).slice(0, 4000);
      sendMessage(state, conversation, { sender: member(call).id, kind: 'image', body, image_uri });
      return call.json({});
    })
    .get('/api/m/chat-media/:id', fileHandler('الصورة غير موجودة.'))

    .post('/api/m/audio', async (call) => {
      const form = await call.req.formData().catch(() => null);
      // The path has no conversation id here, so the form has to be read before membership can be
      // checked.
      const conversation = ownConversation(state, call, form?.get('conversation'));
      refuseBlocked(state, conversation);
      const file = form?.get('audio');
      // Text that is not a number gives NaN, and NaN <= 61000 is false, so it is refused.
      const duration = Number(form?.get('duration'));
      const isValid =
        file instanceof Blob &&
        file.type.startsWith('audio/') &&
        file.size > 0 &&
        file.size <= MAX_BYTES.recording &&
        duration <= MAX_RECORDING_MS;
      if (!isValid) return refuse(400, 'تعذّر إرسال التسجيل. سجّل رسالتك من جديد.');
      const audio_uri = await save(call, conversation.id, 'audio', file);
      sendMessage(state, conversation, { sender: member(call).id, kind: 'audio', audio_uri });
      return call.json({});
    })
    .get('/api/m/audio/:id', fileHandler('الرسالة الصوتية غير موجودة.'));
}
