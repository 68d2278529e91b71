/*
 * Turns two tables of handlers into a GET and a POST route on one path, so that a topic only
 * supplies functions returning an object to send as JSON.
 */
import { Hono } from 'hono';

import type { Topic } from '@/core/topics';
import { hasKey } from '@/lib/collections';

import { fields, refuse, type Call, type HonoEnv } from '../http';

type View = (call: Call) => object;
type Action = (call: Call, body: Record<string, unknown>) => object;

/** The routes of a topic: GET `?view=` returns a view, POST runs the `action` named in its body. */
export function topicRoutes(
  name: Topic,
  views: Record<string, View>,
  actions: Record<string, Action>,
): Hono<HonoEnv> {
  const path = `/api/m/${name}`;
  return new Hono<HonoEnv>()
    .get(path, (call) => {
      const view = call.req.query('view');
      // The name comes from the request, so it must be a known key before it is used for the
      // lookup.
      if (!hasKey(views, view)) return refuse(404, 'ربما تغيّر الرابط أو لم يعد متاحًا.');
      return call.json(views[view]!(call));
    })
    .post(path, async (call) => {
      // Handlers get the other fields without the action's name.
      const { action, ...body } = await fields(call);
      if (!hasKey(actions, action)) return refuse(400, 'هذا الإجراء غير متاح بعد.');
      return call.json(actions[action]!(call, body));
    });
}
