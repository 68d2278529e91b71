/*
 * Answers requests for pictures and map tiles with SVG drawn from the path and the `w` parameter,
 * and stores nothing.
 */
import { Hono } from 'hono';

import { drawPicture } from './drawings/draw';
import { drawTile } from './drawings/tile';
import type { HonoEnv } from './http';

const SVG_HEADERS = {
  'content-type': 'image/svg+xml; charset=utf-8',
  'cache-control': 'public, max-age=604800',
};

/** Routes for listing pictures and map tiles, which are drawn on request. */
export function drawnPictures(): Hono<HonoEnv> {
  return new Hono<HonoEnv>()
    .get('/media/:name', (call) => {
      const name = call.req.param('name').replace(/\.jpg$/, '');
      // A missing, zero or non-numeric `w` becomes 640.
      return call.body(drawPicture(name, Number(call.req.query('w')) || 640), 200, SVG_HEADERS);
    })
    .get('/tiles/:z/:x/:y', (call) => {
      const [z, x, y] = [call.req.param('z'), call.req.param('x'), call.req.param('y')].map(
        (part) => parseInt(part, 10),
      );
      // The test is negated because `parseInt` may give NaN, which fails every comparison here. At
      // zoom 3, x and y run from 0 to 7.
      if (!(z! >= 0 && z! <= 19 && x! >= 0 && y! >= 0 && x! < 2 ** z! && y! < 2 ** z!)) {
        return call.json({ error: 'لا توجد خريطة هنا.' }, 404);
      }
      return call.body(drawTile(z!, x!, y!), 200, SVG_HEADERS);
    });
}
