import { useEffect, useState } from 'react';

import { isUserUnknown } from '@/core/session';
import { useSession } from '@/core/SessionProvider';
import { useAction } from '@/kit/data/useAction';

import { loadPlan, restored, savePlan, type PlanningTool, type ServicePlan } from './plan';

/** Loads the plan of one tool. Changes are only stored by `save`. */
export function usePlan(tool: PlanningTool) {
  const owner = useSession((session) => session.user?.id);
  const isUnknown = useSession(isUserUnknown);
  const [plan, setPlan] = useState<ServicePlan | null>(null);
  /** The plan as it was last saved. */
  const [savedPlan, setSavedPlan] = useState<ServicePlan | null>(null);
  const [said, setSaid] = useState<{ error?: string; notice?: string }>({});
  const { run, busy } = useAction();

  useEffect(() => {
    // The session doesn't know yet who is signed in, and so whose plan to load.
    if (isUnknown) return;
    let open = true;
    loadPlan(owner, tool)
      .catch(() => {
        if (open) setSaid({ error: UNREADABLE });
        return restored(null);
      })
      .then((found) => {
        if (!open) return;
        setPlan(found);
        setSavedPlan(found);
      });
    return () => void (open = false);
  }, [owner, isUnknown, tool]);

  return {
    /** Null while it is loading. */
    plan,
    /** Whether there are unsaved changes. */
    changed: contentOf(plan) !== contentOf(savedPlan),
    ...said,
    busy,
    edit(change: Partial<ServicePlan>): void {
      setSaid({});
      setPlan((now) => now && { ...now, ...change });
    },
    async save(): Promise<void> {
      if (!plan || busy) return;
      setSaid({});
      const saved = await run(() => savePlan(owner, tool, plan));
      if (saved) setSavedPlan(plan);
      setSaid(saved ? { notice: 'حُفظت خطتك على هذا الجهاز.' } : { error: UNSAVED });
    },
  };
}

/** The plan as text, for comparison. The selected checklist (`category`) doesn't have to be saved. */
const contentOf = (plan: ServicePlan | null) => JSON.stringify({ ...plan, category: '' });

const UNREADABLE = 'تعذّرت قراءة الخطة المحفوظة. يمكنك تجهيز خطة جديدة وحفظها.';
const UNSAVED = 'تعذّر حفظ الخطة. حاول مرة أخرى.';
