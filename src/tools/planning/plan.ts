import { isRecord } from '@/lib/collections';
import { oneOf, or, record, text, type Read, type Reader } from '@/lib/read';
import { files } from '@/platform/files';

import { inspectionLists, movingTasks, type InspectionList } from './lists';
import { blankOption, validOptions, type PurchaseOption } from './purchase';

export type PlanningTool = 'inspection' | 'budget' | 'moving';

export const NOTE_LENGTH = 3000;
export const ENTRY_LENGTH = 120;

const LISTS = Object.keys(inspectionLists) as InspectionList[];

const upTo = (most: number) => or<string, ''>((value) => text(value).slice(0, most), '');

/** Those of the items that were ticked, in the order of the list. */
const ticksIn = (items: readonly string[], ticked: unknown): string[] =>
  Array.isArray(ticked) ? items.filter((item) => ticked.includes(item)) : [];

const part =
  <T>(read: Reader<T>): Reader<T> =>
  (value) =>
    read(isRecord(value) ? value : {});

/** What a person prepares for themselves. It never leaves the phone. */
export type ServicePlan = Read<typeof restored>;

/** A saved plan, as far as it can be used; a blank one for anything else. */
export const restored = part(
  record({
    category: or(oneOf(...LISTS), 'cars'),
    checked: (value): Partial<Record<InspectionList, string[]>> => {
      const kept = isRecord(value) ? value : {};
      return Object.fromEntries(
        LISTS.filter((list) => Array.isArray(kept[list])).map((list) => [
          list,
          ticksIn(inspectionLists[list].items, kept[list]),
        ]),
      );
    },
    note: upTo(NOTE_LENGTH),
    moving: part(
      record({
        date: upTo(ENTRY_LENGTH),
        from: upTo(ENTRY_LENGTH),
        to: upTo(ENTRY_LENGTH),
        boxes: upTo(ENTRY_LENGTH),
        note: upTo(NOTE_LENGTH),
      }),
    ),
    tasks: (value) => ticksIn(movingTasks, value),
    options: (value): PurchaseOption[] =>
      validOptions(value) ? value : [blankOption(), blankOption(), blankOption()],
  }),
);

const folder = () => `${files.documents}tavrio-planning-v1/`;
const fileOf = (tool: PlanningTool, ending = '.json') => `${folder()}${tool}${ending}`;

/** The saved plan, or a blank one. Fails when there is one that can't be read. */
export async function loadPlan(tool: PlanningTool): Promise<ServicePlan> {
  const { exists } = await files.info(fileOf(tool));
  return restored(exists ? JSON.parse(await files.readText(fileOf(tool))) : null);
}

/** The plan before stays until the new one is written whole. */
export async function savePlan(tool: PlanningTool, plan: ServicePlan): Promise<void> {
  const pending = fileOf(tool, '.pending.json');
  await files.writeText(pending, JSON.stringify(plan));
  await files.move(pending, fileOf(tool));
}

/** Plans outlast a sign-out, but not the account. */
export const clearPlans = (): Promise<void> => files.remove(folder());
