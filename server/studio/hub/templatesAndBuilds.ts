import { isRecord } from '@/lib/collections';

import { refuse } from '../../http';
import { checkBuild } from './builds';
import { LONG, requiredText } from './input';
import type { HubPart } from './part';

/** Templates for replies, and computers put together from parts in the catalogue. */
export const templatesAndBuilds: HubPart = {
  actions: {
    'hub.template'({ db, me, id }, sent) {
      db.hub.templates.push({
        id: id(),
        owner: me.id,
        title: requiredText(sent.title),
        body: requiredText(sent.body, LONG),
      });
    },

    'hub.build'({ db, me, id }, sent) {
      const name = requiredText(sent.name);
      const specs = isRecord(sent.components) ? sent.components : {};
      const parts = Object.entries(specs).flatMap(([part, product]) => {
        if (part === 'name' || !product) return [];
        const model = db.products.find((one) => one.id === product);
        return [[part, model ?? refuse(404, 'المكون غير موجود في الكتالوج.')] as const];
      });
      db.hub.builds.push({
        id: id(),
        owner: me.id,
        name,
        results: checkBuild(Object.fromEntries(parts)),
      });
    },
  },

  dataFor({ db, me }) {
    const own = <T extends { owner: number }>(all: readonly T[]) =>
      all.filter(({ owner }) => owner === me.id).map(({ owner: _owner, ...entry }) => entry);
    return { templates: own(db.hub.templates), builds: own(db.hub.builds) };
  },
};
