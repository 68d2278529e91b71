/*
 * Takes a photo for a conversation, keeps its bytes in memory and serves them to the two members.
 * The post route stores the photo under a new address and passes that address to receive; the get
 * route finds it again by request path.
 */
import { Hono } from 'hono';

import { served, type Kept } from '../files';
import { member, refuse, text, type Caller } from '../http';
import type { State } from '../state';
import { receive } from './people';
import { ownConversation, refuseBlocked } from './talk';

/**
 * 8 × 1024 × 1024 bytes, the 8 megabytes named in the error text.
 */
const LIMIT = 8_388_608;

/** Photos that only the two who talk may see. */
export function chatPhotos(state: State): Hono<Caller> {
  const kept = new Map<string, Kept & { conversation: number }>();

  return new Hono<Caller>()
    .post('/api/m/conversations/:id/image', async (call) => {
      const conversation = ownConversation(state, call, call.req.param('id'));
      refuseBlocked(state, conversation);
      const form = await call.req.formData().catch(() => null);
      const file = form?.get('file');
      if (!(file instanceof Blob) || !file.type.startsWith('image/')) {
        return refuse(400, 'اختر صورة صالحة.');
      }
      if (file.size > LIMIT) refuse(413, 'الحد الأقصى لحجم الصورة 8 ميجابايت.');
      const sender = member(call).id;
      const uri = `/api/m/chat-media/${state.nextId()}`;
      // The key has to equal the path of the get route. The bytes are awaited before the entry is
      // set, so a half-read photo is never found.
      kept.set(uri, {
        conversation: conversation.id,
        owner: sender,
        name: 'photo',
        type: file.type,
        bytes: await file.arrayBuffer(),
      });
      const body = text(form?.get('caption')).slice(0, 4000);
      receive(state, conversation, { sender, kind: 'image', body, image_uri: uri });
      return call.json({});
    })

    .get('/api/m/chat-media/:id', (call) => {
      const photo = kept.get(call.req.path);
      if (!photo) return refuse(404, 'الصورة غير موجودة.');
      // Throws a 404 for callers outside the conversation; the result is not needed.
      ownConversation(state, call, photo.conversation);
      return served(photo);
    });
}
