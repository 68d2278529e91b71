import { isRecord } from '@/lib/collections';
import { oneOf, or, record, text, type Read, type Reader } from '@/lib/read';
import { files } from '@/platform/files';

import { inspectionLists, movingTasks, type InspectionKind } from './lists';
import { blankOption, areValidOptions, type PurchaseOption } from './purchase';

const TOOLS = ['inspection', 'budget', 'moving'] as const;
export type PlanningTool = (typeof TOOLS)[number];

export const NOTE_LENGTH = 3000;
export const ENTRY_LENGTH = 120;

const KINDS = Object.keys(inspectionLists) as InspectionKind[];

const shortText = (maxLength: number) =>
  or<string, ''>((value) => text(value).slice(0, maxLength), '');

/** The ticked items, in the order of the list. */
const ticksIn = (items: readonly string[], ticked: unknown): string[] =>
  Array.isArray(ticked) ? items.filter((item) => ticked.includes(item)) : [];

const orEmpty =
  <T>(read: Reader<T>): Reader<T> =>
  (value) =>
    read(isRecord(value) ? value : {});

/**
 * The user's entries in the planning tools: a checklist for inspections, a move, and options for a
 * purchase. They never leave the phone.
 */
export type ServicePlan = Read<typeof readPlan>;

/** Reads a saved plan. Invalid parts become blank; null gives a blank plan. */
export const readPlan = orEmpty(
  record({
    category: or(oneOf(...KINDS), 'cars'),
    checked: (value): Partial<Record<InspectionKind, string[]>> => {
      const ticksByKind = isRecord(value) ? value : {};
      const savedKinds = KINDS.filter((kind) => Array.isArray(ticksByKind[kind]));
      return Object.fromEntries(
        savedKinds.map((kind) => [kind, ticksIn(inspectionLists[kind].items, ticksByKind[kind])]),
      );
    },
    note: shortText(NOTE_LENGTH),
    moving: orEmpty(
      record({
        date: shortText(ENTRY_LENGTH),
        from: shortText(ENTRY_LENGTH),
        to: shortText(ENTRY_LENGTH),
        boxes: shortText(ENTRY_LENGTH),
        note: shortText(NOTE_LENGTH),
      }),
    ),
    tasks: (value) => ticksIn(movingTasks, value),
    options: (value): PurchaseOption[] =>
      areValidOptions(value) ? value : [blankOption(), blankOption(), blankOption()],
  }),
);

/** The id of the account that a plan belongs to; undefined for a guest's. */
type OwnerId = number | undefined;

const folder = () => `${files.documents}tavrio-planning-v1/`;

/** A guest's plans are in the folder itself, those of each account in a subfolder. */
const folderOf = (ownerId: OwnerId) =>
  ownerId === undefined ? folder() : `${folder()}${ownerId}/`;

const fileOf = (ownerId: OwnerId, tool: PlanningTool) => `${folderOf(ownerId)}${tool}.json`;

/**
 * Returns the saved plan, or a blank one; throws if it can't be read. An account without a plan starts with
 * the guest's plan, because most people plan first and sign in later.
 */
export async function loadPlan(ownerId: OwnerId, tool: PlanningTool): Promise<ServicePlan> {
  await assignOldPlans(ownerId).catch(() => undefined);
  for (const file of [fileOf(ownerId, tool), fileOf(undefined, tool)]) {
    if (await exists(file)) return readPlan(JSON.parse(await files.readText(file)));
  }
  return readPlan(null);
}

const exists = async (uri: string) => (await files.info(uri)).exists;

/**
 * Older versions stored all plans as a guest's. The first time that a plan is opened, moves them to the
 * account, if somebody is signed in.
 */
async function assignOldPlans(ownerId: OwnerId): Promise<void> {
  const marker = `${folder()}settled`;
  if (await exists(marker)) return;
  await files.writeText(marker, '');
  if (ownerId === undefined) return;
  for (const tool of TOOLS) {
    const guestFile = fileOf(undefined, tool);
    const ownFile = fileOf(ownerId, tool);
    if (!(await exists(guestFile)) || (await exists(ownFile))) continue;
    await files.move(guestFile, ownFile);
  }
}

/** Writes to a temporary file first, so that a failure can't damage the previous plan. */
export async function savePlan(
  ownerId: OwnerId,
  tool: PlanningTool,
  plan: ServicePlan,
): Promise<void> {
  const pendingFile = `${folderOf(ownerId)}${tool}.pending.json`;
  await files.writeText(pendingFile, JSON.stringify(plan));
  await files.move(pendingFile, fileOf(ownerId, tool));
}

/** Deletes an account's plans, and the guest's, which may be from before the account was created. */
export async function clearPlans(accountId: number): Promise<void> {
  const guestFiles = TOOLS.map((tool) => fileOf(undefined, tool));
  await Promise.all([folderOf(accountId), ...guestFiles].map(files.remove));
}
