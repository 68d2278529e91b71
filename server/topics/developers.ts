/*
 * Serves a directory of property projects and their developers, and tracks which listing belongs
 * to which project. The directory comes from seed tables, while the links live in
 * `projectsByListing`, which `link` changes. The pages work out their listings from that map at
 * each request, so a new link shows up at once. `projectOf` and `link` are not views: they take a
 * listing directly.
 */
import type { DeveloperEntry, DeveloperPage, ProjectPage } from '@/core/wire/propertyMarket';
import type { DeveloperProject } from '@/core/wire/propertyTools';

import { sectionOf } from '../categories';
import { idOf, refuse, type Call } from '../http';
import { listingByTitle } from '../seed/listingByTitle';
import { DEVELOPERS, PROJECTS, type Project } from '../seed/projects';
import { PROJECT_UNITS } from '../seed/topics';
import type { Listing, State } from '../state';

/**
 * Gives an empty name if no developer has this id.
 */
const developerName = ({ developer }: Project) =>
  DEVELOPERS.find(({ id }) => id === developer)?.name ?? '';

/** Real-estate projects, their developers, and the listings that belong to them. */
export function developers(state: State) {
  /** The projects of listings, by listing id. */
  const projectsByListing = new Map<number, Project>(
    PROJECT_UNITS.map(({ titleStart, project }) => [
      listingByTitle(state, titleStart).id,
      PROJECTS.find(({ id }) => id === project)!,
    ]),
  );

  const listingsOf = (project: Project): Listing[] =>
    [...projectsByListing].flatMap(([id, linkedProject]) => {
      // Looked up anew each time, so a listing that was removed or is no longer active drops out
      // although its link remains.
      const listing = state.listings.get(id);
      // Projects are compared as objects. That works because the map's values are the very entries
      // of `PROJECTS`; a copy would match nothing.
      return linkedProject === project && listing?.status === 'active' ? listing : [];
    });

  function developerPage(call: Call): DeveloperPage {
    const id = idOf(call.req.query('id'));
    // `refuse` has to throw here, because the next line takes the developer apart.
    const developer =
      DEVELOPERS.find((developer) => developer.id === id) ?? refuse(404, 'المطور غير موجود.');
    const { name, about, website } = developer;
    return {
      developer: { name, about, website },
      projects: PROJECTS.filter((project) => project.developer === id).map((project) => ({
        id: project.id,
        name: project.name,
        city: project.city,
        gov: project.gov,
        listings: listingsOf(project).length,
        priceFrom: project.priceFrom,
      })),
    };
  }

  function projectPage(call: Call): ProjectPage {
    const projectId = idOf(call.req.query('id'));
    const project =
      PROJECTS.find((project) => project.id === projectId) ?? refuse(404, 'المشروع غير موجود.');
    // All other fields of the seed project go into the reply, so a field added to `Project` is
    // sent too. `developer` must follow the spread below, to put the name in place of the id.
    const { id: _id, ...about } = project;
    return {
      project: { ...about, developer: developerName(project) },
      listings: listingsOf(project).map(({ id, title, price, sub }) => ({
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
          projects: PROJECTS.filter((project) => project.developer === id).length,
          demo: false,
        })),
      }),
      developer: developerPage,
      project: projectPage,
    },
    /** The project that a listing belongs to. */
    projectOf: ({ id }: Listing): DeveloperProject | null => {
      const project = projectsByListing.get(id);
      return project ? entryOf(project) : null;
    },
    // Sets, replaces or removes the link, so a listing has at most one project. Only an explicit
    // null removes it; a missing or unknown id is refused and leaves the link as it was. No call
    // is passed in, so whether the member may change this listing must be settled beforehand.
    link({ id }: Listing, projectId: unknown): { project: DeveloperProject | null } {
      const project = PROJECTS.find((project) => project.id === projectId);
      if (project) projectsByListing.set(id, project);
      else if (projectId === null) projectsByListing.delete(id);
      else refuse(400, 'هذا المشروع غير موجود في الدليل.');
      return { project: project ? entryOf(project) : null };
    },
  };
}

const entryOf = (project: Project): DeveloperProject => ({
  id: project.id,
  name: project.name,
  developer: developerName(project),
});
