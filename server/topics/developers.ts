import type { DeveloperEntry, DeveloperPage, ProjectPage } from '@/core/wire/propertyMarket';
import type { DeveloperProject } from '@/core/wire/propertyTools';

import { sectionOf } from '../categories';
import { idOf, refuse, type Call } from '../http';
import { DEVELOPERS, PROJECTS, type Project } from '../seed/projects';
import { listingByTitle } from '../seed/listingByTitle';
import { PROJECT_UNITS } from '../seed/topics';
import type { Listing, State } from '../state';

const nameOf = ({ developer }: Project) =>
  DEVELOPERS.find(({ id }) => id === developer)?.name ?? '';

/** Real-estate projects, their developers, and the listings that belong to them. */
export function developers(state: State) {
  /** The projects of listings, by listing id. */
  const units = new Map<number, Project>(
    PROJECT_UNITS.map(({ titleStart, project }) => [
      listingByTitle(state, titleStart).id,
      PROJECTS.find(({ id }) => id === project)!,
    ]),
  );

  const listed = (project: Project): Listing[] =>
    [...units].flatMap(([id, own]) => {
      const listing = state.listings.get(id);
      return own === project && listing?.status === 'active' ? listing : [];
    });

  function developer(call: Call): DeveloperPage {
    const id = idOf(call.req.query('id'));
    const found = DEVELOPERS.find((one) => one.id === id) ?? refuse(404, 'المطور غير موجود.');
    const { name, about, website } = found;
    return {
      developer: { name, about, website },
      projects: PROJECTS.filter((project) => project.developer === id).map((project) => ({
        id: project.id,
        name: project.name,
        city: project.city,
        gov: project.gov,
        listings: listed(project).length,
        priceFrom: project.priceFrom,
      })),
    };
  }

  function project(call: Call): ProjectPage {
    const wanted = idOf(call.req.query('id'));
    const found = PROJECTS.find((one) => one.id === wanted) ?? refuse(404, 'المشروع غير موجود.');
    const { id: _id, ...about } = found;
    return {
      project: { ...about, developer: nameOf(found) },
      listings: listed(found).map(({ id, title, price, sub }) => ({
        id,
        title,
        price,
        sub: sectionOf(sub).sub.name,
      })),
    };
  }

  return {
    views: {
      projects: () => ({ items: PROJECTS.map(entryOf) }),
      developers: () => ({
        items: DEVELOPERS.map(({ id, name }): DeveloperEntry => ({
          id,
          name,
          projects: PROJECTS.filter((one) => one.developer === id).length,
          demo: false,
        })),
      }),
      developer,
      project,
    },
    /** The project that a listing belongs to. */
    projectOf: ({ id }: Listing): DeveloperProject | null => {
      const own = units.get(id);
      return own ? entryOf(own) : null;
    },
    link({ id }: Listing, wanted: unknown): { project: DeveloperProject | null } {
      const own = PROJECTS.find((one) => one.id === wanted);
      if (own) units.set(id, own);
      else if (wanted === null) units.delete(id);
      else refuse(400, 'هذا المشروع غير موجود في الدليل.');
      return { project: own ? entryOf(own) : null };
    },
  };
}

const entryOf = (project: Project): DeveloperProject => ({
  id: project.id,
  name: project.name,
  developer: nameOf(project),
});
