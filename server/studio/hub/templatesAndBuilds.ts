import { isRecord } from '@/lib/collections';

import { refuse } from '../../http';
import { checkBuild } from './builds';
import { LONG, requiredText } from './input';
import type { HubPart } from './part';

/** Templates for replies, and computers put together from parts in the catalogue. */
export const templatesAndBuilds: HubPart = {
  actions: {
    'hub.template'({ db, me, newId }, input) {
      db.hub.templates.push({
        id: newId(),
        owner: me.id,
        title: requiredText(input.title),
        body: requiredText(input.body, LONG),
      });
    },

    'hub.build'({ db, me, newId }, input) {
      const name = requiredText(input.name);
      // The form sends its name field among the components.
      const { name: _name, ...productIds } = isRecord(input.components) ? input.components : {};
      const chosen = Object.entries(productIds).filter(([, productId]) => productId);
      const components = chosen.map(([component, productId]) => {
        const product = db.products.find((product) => product.id === productId);
        if (!product) return refuse(404, 'المكون غير موجود في الكتالوج.');
        return [component, product] as const;
      });
      db.hub.builds.push({
        id: newId(),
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
