import type { Family } from './family';

/** Companies with their people, and what everybody may see of them. */
export const companies: Family = {
  actions: {},

  about: ({ db, me }) => ({
    companies: db.companies.filter(({ members }) =>
      members.some(({ user, active }) => user === me.id && active),
    ),
    invitations: db.invitations
      .filter(({ user }) => user === me.id)
      .map(({ id, company, role }) => ({
        id,
        company,
        role,
        name: db.companies.find((one) => one.id === company)?.name ?? '',
      })),
    stores: db.companies.map(
      ({ id, name, description, hours, returns, holidayUntil, logo, cover, branches }) => ({
        id,
        name,
        description,
        hours,
        returns,
        holidayUntil,
        logo,
        cover,
        orders: 0,
        completed: 0,
        cancelled: 0,
        branches: branches.map(({ id: branch, name: title, address, area }) => ({
          id: branch,
          name: title,
          address,
          area,
        })),
      }),
    ),
  }),
};
