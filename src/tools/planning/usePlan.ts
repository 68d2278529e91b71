import { useEffect, useState } from 'react';

import { isUserUnknown } from '@/core/session';
import { useSession } from '@/core/SessionProvider';
import { useAction } from '@/kit/data/useAction';

import { loadPlan, readPlan, savePlan, type PlanningTool, type ServicePlan } from './plan';

/** Loads the plan of one tool. Changes are only stored by `save`. */
export function usePlan(tool: PlanningTool) {
  const ownerId = useSession((session) => session.user?.id);
  const isUnknown = useSession(isUserUnknown);
  const [plan, setPlan] = useState<ServicePlan | null>(null);
  /** The plan as it was last saved. */
  const [savedPlan, setSavedPlan] = useState<ServicePlan | null>(null);
  const [message, setMessage] = useState<{ error?: string; notice?: string }>({});
  const { run, busy } = useAction();

  useEffect(() => {
    // The session doesn't know yet who is signed in, and so whose plan to load.
    if (isUnknown) return;
    let isCurrent = true;
    loadPlan(ownerId, tool)
      .catch(() => {
        if (isCurrent) setMessage({ error: UNREADABLE });
        return readPlan(null);
      })
      .then((loadedPlan) => {
        if (!isCurrent) return;
        setPlan(loadedPlan);
        setSavedPlan(loadedPlan);
      });
    return () => void (isCurrent = false);
  }, [ownerId, isUnknown, tool]);

  return {
    /** Null while it is loading. */
    plan,
    /** Whether there are unsaved changes. */
    changed: contentOf(plan) !== contentOf(savedPlan),
    ...message,
    busy,
    edit(change: Partial<ServicePlan>): void {
      setMessage({});
      setPlan((plan) => plan && { ...plan, ...change });
    },
    async save(): Promise<void> {
      if (!plan || busy) return;
      setMessage({});
      const isSaved = await run(() => savePlan(ownerId, tool, plan));
      if (isSaved) setSavedPlan(plan);
      setMessage(isSaved ? { notice: 'حُفظت خطتك على هذا الجهاز.' } : { error: UNSAVED });
    },
  };
}

/** The plan as text, for comparison. The selected checklist (`category`) doesn't have to be saved. */
const contentOf = (plan: ServicePlan | null) => JSON.stringify({ ...plan, category: '' });

const UNREADABLE = 'تعذّرت قراءة الخطة المحفوظة. يمكنك تجهيز خطة جديدة وحفظها.';
const UNSAVED = 'تعذّر حفظ الخطة. حاول مرة أخرى.';
