import { isRecord } from '@/lib/collections';

import { refuse } from '../../http';
import { checkBuild } from './builds';
import { LONG, requiredText } from './input';
import type { HubPart } from './part';

/** Templates for replies, and computers put together from parts in the catalogue. */
export const templatesAndBuilds: HubPart = {
  actions: {
    'hub.template'({ db, me, id }, input) {
      db.hub.templates.push({
        id: id(),
        owner: me.id,
        title: requiredText(input.title),
        body: requiredText(input.body, LONG),
      });
    },

    'hub.build'({ db, me, id }, input) {
      const name = requiredText(input.name);
      const componentIds = isRecord(input.components) ? input.components : {};
      const components = Object.entries(componentIds).flatMap(([component, productId]) => {
        if (component === 'name' || !productId) return [];
        const product = db.products.find((product) => product.id === productId);
        return [[component, product ?? refuse(404, 'المكون غير موجود في الكتالوج.')] as const];
      });
      db.hub.builds.push({
        id: id(),
        owner: me.id,
        name,
        results: checkBuild(Object.fromEntries(components)),
      });
    },
  },

  dataFor({ db, me }) {
    const ownEntries = <T extends { owner: number }>(entries: readonly T[]) =>
      entries.filter(({ owner }) => owner === me.id).map(({ owner: _owner, ...entry }) => entry);
    return { templates: ownEntries(db.hub.templates), builds: ownEntries(db.hub.builds) };
  },
};
