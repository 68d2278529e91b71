import { useEffect, useState } from 'react';

import { isUserUnknown } from '@/core/session';
import { useSession } from '@/core/SessionProvider';
import { useAction } from '@/kit/data/useAction';

import { loadPlan, restored, savePlan, type PlanningTool, type ServicePlan } from './plan';

/** The plan of one tool: read once, kept when its owner says so. */
export function usePlan(tool: PlanningTool) {
  const owner = useSession((session) => session.user?.id);
  const unnamed = useSession(isUserUnknown);
  const [plan, setPlan] = useState<ServicePlan | null>(null);
  /** As it stands on the phone. */
  const [kept, setKept] = useState<ServicePlan | null>(null);
  const [said, setSaid] = useState<{ error?: string; notice?: string }>({});
  const { run, busy } = useAction();

  useEffect(() => {
    // Nobody can tell yet whose plan it is.
    if (unnamed) return;
    let open = true;
    loadPlan(owner, tool)
      .catch(() => {
        if (open) setSaid({ error: UNREADABLE });
        return restored(null);
      })
      .then((found) => {
        if (!open) return;
        setPlan(found);
        setKept(found);
      });
    return () => void (open = false);
  }, [owner, unnamed, tool]);

  return {
    /** Null until it has been read. */
    plan,
    /** Something would be lost. */
    changed: wordsOf(plan) !== wordsOf(kept),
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
      if (saved) setKept(plan);
      setSaid(saved ? { notice: 'حُفظت خطتك على هذا الجهاز.' } : { error: UNSAVED });
    },
  };
}

/** All but which list is open: who looks through them has written nothing. */
const wordsOf = (plan: ServicePlan | null) => JSON.stringify({ ...plan, category: '' });

const UNREADABLE = 'تعذّرت قراءة الخطة المحفوظة. يمكنك تجهيز خطة جديدة وحفظها.';
const UNSAVED = 'تعذّر حفظ الخطة. حاول مرة أخرى.';
