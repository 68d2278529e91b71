/*
 * Serves the staff area: its menu, its pages with their form actions, and private files under
 * temporary links. Page calls carry an admin address, which `readRequest` turns into a section and
 * a request object once the caller has proved to be staff. GET shows that section; POST first runs
 * the act named in the form and then shows the section again with the act's message. Sections
 * receive `temporaryUrl` with the request, so showing a page can fill `openFiles`, which the file
 * route reads when a link is opened.
 */
import { Hono } from 'hono';

import type { AdminMenu } from '@/core/wire/staff';
import type { AdminDocument } from '@/core/wire/staffPage';
import { hasKey, isRecord } from '@/lib/collections';

import { fileResponse, type StoredFile } from '../files';
import { fields, idOf, refuse, text, UNKNOWN_ACTION, type Call, type HonoEnv } from '../http';
import type { Account, State } from '../state';
import { activations, countWaitingCodes } from './activations';
import { dashboard } from './pages/dashboard';
import { elementSamples } from './pages/elementSamples';
import { identities } from './pages/identities';
import { purchases } from './pages/purchases';
import { reports } from './pages/reports';
import { suggestions } from './pages/suggestions';
import { tickets } from './pages/tickets';
import { users } from './pages/users';
import type { FormFields, Section, StaffRequest } from './section';

/** In the order of the menu. */
const SECTIONS: readonly Section[] = [
  dashboard,
  reports,
  tickets,
  suggestions,
  purchases,
  users,
  identities,
  {
    href: '/admin/activations',
    label: 'أكواد التفعيل',
    icon: 'KeyRound',
    group: 'الحسابات',
    countWaiting: countWaitingCodes,
    // The app has its own screen for this address.
    show: () => ({ title: 'أكواد التفعيل', nodes: [] }),
  },
  elementSamples,
];

/**
 * Counted from the last time a link to the file was made, not from the first.
 */
const FILE_ACCESS_MS = 30 * 60_000;

/** The staff area. Everybody else gets a 404 for its addresses. */
export function staff(state: State): Hono<HonoEnv> {
  /** The private files that the staff can open, by the random key in their URL. */
  const openFiles = new Map<string, { file: StoredFile; until: number }>();

  // A file that is still open keeps its key and gets a fresh deadline. Linked at 12:00 and again
  // at 12:20, it has one URL that works until 12:50. Files are compared by identity, so an equal
  // copy gets a key of its own.
  function temporaryUrl(file: StoredFile): string {
    const entry = [...openFiles].find(
      ([, access]) => access.file === file && access.until > state.now(),
    );
    const key = entry?.[0] ?? crypto.randomUUID();
    openFiles.set(key, { file, until: state.now() + FILE_ACCESS_MS });
    return `/api/m/staff-files/${key}`;
  }

  // The role is checked before the address, so outsiders get the same 404 for real and invented
  // pages.
  function readRequest(call: Call, address: string): [Section, StaffRequest] {
    const me = staffMember(call);
    const [pathname = '', search] = address.split('?', 2);
    // For `/admin/tickets/15?x=1` the path is `/admin/tickets`, the item id `15` and the search
    // `x=1`. An address that doesn't match leaves `path` undefined, which equals no section's
    // `href` and ends in the 404 below.
    const [, path, itemId] = /^(\/admin(?:\/[a-z]+)?)(?:\/(\d+))?\/?$/.exec(pathname) ?? [];
    const section = SECTIONS.find(({ href }) => href === path);
    if (!section) return refuse(404, 'ربما تغيّر الرابط أو لم يعد متاحًا.');
    return [
      section,
      { state, me, id: idOf(itemId), query: new URLSearchParams(search), temporaryUrl },
    ];
  }

  return new Hono<HonoEnv>()
    .get('/api/m/admin-app/nav', (call) => call.json(menu(state, staffMember(call))))
    .get('/api/m/admin-app/page', (call) => {
      const [section, request] = readRequest(call, call.req.query('path') ?? '/admin');
      return call.json(section.show(request));
    })
    .post('/api/m/admin-app/page', async (call) => {
      const { path, fields: input } = await fields(call);
      const [section, request] = readRequest(call, text(path));
      const formFields = (isRecord(input) ? input : {}) as FormFields;
      const { acts = {} } = section;
      // The act's name comes from the client, so it must be a key of this section's acts before it
      // is called.
      if (!hasKey(acts, formFields.act)) return refuse(400, UNKNOWN_ACTION);
      const message = acts[formFields.act]!(request, formFields);
      // Built after the act has run, so that the page shows what the act changed.
      const page: AdminDocument = {
        ...section.show(request),
        flash: { tone: 'ok', text: message },
      };
      return call.json(page);
    })
    .get('/api/m/staff-files/:key', (call) => {
      const openFile = openFiles.get(call.req.param('key'));
      // Unknown and expired keys get the same reply. Loading the page again makes a working link.
      return openFile && openFile.until > state.now()
        ? fileResponse(openFile.file)
        : refuse(404, 'الملف لم يعد متاحًا. حدّث الصفحة.');
    })
    .route('/', activations(state, staffMember));
}

/** The staff member who sent the request. Others get 404, not 403: the staff area stays hidden from them. */
function staffMember(call: Call): Account {
  const me = call.get('viewer');
  return me?.staffRole ? me : refuse(404, 'ربما تغيّر الرابط أو لم يعد متاحًا.');
}

function menu(state: State, me: Account): AdminMenu {
  const sections = SECTIONS.map(({ href, label, icon, group, countWaiting }) => ({
    href,
    label,
    icon,
    ...(group && { group }),
    count: countWaiting?.(state) ?? 0,
  }));
  // Reads the counts worked out above instead of counting twice. A name without a section gives 0,
  // so changing an `href` silently empties its count here.
  const count = (name: string) =>
    sections.find(({ href }) => href === `/admin/${name}`)?.count ?? 0;
  return {
    name: me.name,
    role: me.staffRole ?? '',
    waiting: sections.reduce((sum, section) => sum + section.count, 0),
    sections,
    counts: {
      activations: count('activations'),
      tickets: count('tickets'),
      suggestions: count('suggestions'),
      reports: count('reports'),
    },
  };
}
