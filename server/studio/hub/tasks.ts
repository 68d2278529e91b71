import { ADMIN, holdsRole } from '@/core/companies';
import { timeOf } from '@/lib/dates';

import { idOf, iso, refuse } from '../../http';
import type { Desk } from '../family';
import type { HubDatabase } from './database';
import { words } from './input';
import { tell } from './notices';
import type { HubPart } from './part';

type StoredTask = HubDatabase['tasks'][number];

/** Members' own tasks, and those of their companies. */
export const tasks: HubPart = {
  actions: {
    /** Creates a task; with an `id`, marks that one as done or not done. */
    'hub.task'(desk, sent) {
      const { db, me, id } = desk;
      if (sent.id !== undefined) return finish(desk, sent);
      const company = sent.company ? String(sent.company) : undefined;
      if (company && !holdsRole(db.companies, company, me.id, ADMIN)) {
        refuse(403, 'إنشاء وتوزيع مهام الشركة للمالك أو المدير.');
      }
      const task: StoredTask = {
        id: id(),
        owner: me.id,
        title: words(sent.title),
        due: dueIn(sent),
        done: false,
        archived: false,
        remind: true,
        ...(company && { company }),
        history: [],
      };
      assign(desk, task, sent);
      note(desk, task, 'created');
      db.hub.tasks.push(task);
    },

    'hub.task.update'(desk, sent) {
      const task = managed(desk, sent);
      if (task.archived) refuse(409, 'أعد فتح المهمة المؤرشفة قبل تعديلها.');
      Object.assign(task, { title: words(sent.title), due: dueIn(sent) });
      if (sent.assignee !== undefined) assign(desk, task, sent);
      note(desk, task, 'updated');
    },

    'hub.task.archive'(desk, sent) {
      const task = managed(desk, sent);
      const { archived } = sent;
      if (typeof archived !== 'boolean' || archived === task.archived) {
        return refuse(400, 'اختر حالة أرشفة صالحة.');
      }
      task.archived = archived;
      note(desk, task, archived ? 'archived' : 'restored');
    },
  },

  about(desk) {
    const all = desk.db.hub.tasks
      .filter((task) => maySee(desk, task))
      .map(({ owner, ...task }) => ({ ...task, canManage: manages(desk, { ...task, owner }) }));
    return {
      tasks: all.filter(({ archived }) => !archived),
      archivedTasks: all.filter(({ archived }) => archived),
    };
  },
};

function finish(desk: Desk, sent: Record<string, unknown>): void {
  const task = visible(desk, sent);
  const { done } = sent;
  if (typeof done !== 'boolean' || task.archived) {
    return refuse(409, 'اختر حالة صالحة لمهمة غير مؤرشفة.');
  }
  if (done === task.done) return;
  task.done = done;
  note(desk, task, done ? 'completed' : 'reopened');
}

const visible = (desk: Desk, { id }: Record<string, unknown>): StoredTask =>
  desk.db.hub.tasks.find((task) => task.id === id && maySee(desk, task)) ??
  refuse(404, 'المهمة غير موجودة.');

function managed(desk: Desk, sent: Record<string, unknown>): StoredTask {
  const task = visible(desk, sent);
  return manages(desk, task) ? task : refuse(403, 'تعديل وتوزيع المهمة للمالك أو المدير فقط.');
}

/** A company's managers manage its tasks, whoever created them. */
const manages = ({ db, me }: Desk, { company, owner }: StoredTask): boolean =>
  company ? holdsRole(db.companies, company, me.id, ADMIN) : owner === me.id;

const maySee = (desk: Desk, task: StoredTask): boolean =>
  manages(desk, task) || (task.assignee === desk.me.id && isStaff(desk, task, desk.me.id));

const isStaff = ({ db }: Desk, { company }: StoredTask, user: number): boolean =>
  db.companies
    .find(({ id }) => id === company)
    ?.members.some((member) => member.user === user && member.active) ?? false;

function assign(desk: Desk, task: StoredTask, { assignee }: Record<string, unknown>): void {
  if (!assignee) {
    delete task.assignee;
    return;
  }
  if (!task.company) refuse(400, 'المهمة الشخصية لا توزّع على فريق.');
  const user = idOf(assignee);
  if (!user || !isStaff(desk, task, user)) return refuse(400, 'اختر موظفًا نشطًا من الشركة نفسها.');
  if (user !== task.assignee && user !== desk.me.id) {
    tell(desk, user, 'أُسندت إليك مهمة', task.title);
  }
  task.assignee = user;
}

function dueIn({ due }: Record<string, unknown>): string {
  const time = typeof due === 'string' ? timeOf(due) : null;
  return time === null ? refuse(400, 'راجع الحقول المطلوبة وطولها.') : iso(time);
}

const note = ({ now }: Desk, task: StoredTask, action: string) =>
  void task.history.push({ action, at: now });
