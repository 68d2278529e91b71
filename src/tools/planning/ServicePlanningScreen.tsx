/*
 * Opens the planning tool that the route names, or a message with a way back if there is no such
 * tool. `TOOLS` supplies the texts, the icon and the form of each tool, while `Planning` gives
 * them a common frame. The plan comes from `usePlan`; the form shows it and sends changes back
 * through `edit`, and the footer's button saves it. Until the plan has loaded, a loading text
 * replaces the form and there is no save button.
 */
import { useRouter } from 'expo-router';
import ClipboardCheck from 'lucide-react-native/icons/clipboard-check';
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import Truck from 'lucide-react-native/icons/truck';
import type { ReactNode } from 'react';

import { IntroCard } from '@/kit/content/IntroCard';
import { Button } from '@/kit/controls/Button';
import { Empty, Feedback } from '@/kit/data/states';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { Screen } from '@/kit/frames/Screen';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { Icon, type Glyph } from '@/kit/look/Icon';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';
import { hasKey } from '@/lib/collections';

import { BudgetPlan } from './BudgetPlan';
import { InspectionPlan, type PlanProps } from './InspectionPlan';
import { MovingPlan } from './MovingPlan';
import type { PlanningTool } from './plan';
import { isImpossible } from './purchase';
import { usePlan } from './usePlan';

/** Personal plans, which are stored on the phone only. */
export function ServicePlanningScreen() {
  const router = useRouter();
  const { tool } = useRouteParams('tool');
  // The route parameter can be any text, so it is checked against the keys of `TOOLS` before it is
  // used as one. The `key` remounts `Planning` when the tool changes, so one tool's state can't
  // carry over to another.
  if (hasKey(TOOLS, tool)) return <Planning key={tool} tool={tool} />;
  return (
    <Screen title="خدمات تافريو">
      <Empty
        glyph={ClipboardCheck}
        title="الأداة غير موجودة. ارجع إلى دليل الخدمات."
        action={<Button title="كل الخدمات" onPress={() => router.replace('/services')} />}
      />
    </Screen>
  );
}

function Planning({ tool }: { tool: PlanningTool }) {
  // `Body` is capitalized because JSX would take a lowercase name for a built-in element.
  const { title, intro, glyph, saveTitle, note, Body } = TOOLS[tool];
  const { plan, changed, error, notice, busy, ...actions } = usePlan(tool);
  useUnsaved(changed);
  // Saving waits for a plan, since there is nothing to write before. A plan has the fields of all
  // three tools, so impossible purchase options block the button just in the budget tool, where
  // the user can see and correct them.
  return (
    <Screen
      title={title}
      action={<Icon of={glyph} size={22} color={colors.navy} />}
      footer={
        plan ? (
          <>
            <Feedback error={error} notice={notice} />
            <Button
              title={saveTitle}
              busy={busy}
              disabled={tool === 'budget' && plan.options.some(isImpossible)}
              onPress={() => void actions.save()}
            />
          </>
        ) : null
      }
    >
      <IntroCard icon={glyph} title={title} text={intro} />
      {plan ? (
        <Body plan={plan} edit={actions.edit} />
      ) : (
        <Text color={colors.ink2}>جارٍ تحميل خطتك…</Text>
      )}
      <Text size={13} color={colors.ink2} style={styles.note}>
        {note}
      </Text>
    </Screen>
  );
}

interface Tool {
  title: string;
  intro: string;
  glyph: Glyph;
  /** The title of the save button. */
  saveTitle: string;
  /**
   * Shown below the form, also while the plan is loading.
   */
  note: string;
  /**
   * Gets the whole plan, though each form shows just its own part, so that `Planning` can treat
   * the forms alike.
   */
  Body: (props: PlanProps) => ReactNode;
}

/**
 * Also decides which tools the route accepts. The `Record` type demands an entry for each
 * `PlanningTool`, so a tool added there doesn't compile until it has one here.
 */
const TOOLS: Record<PlanningTool, Tool> = {
  inspection: {
    title: 'جهّز معاينتك',
    intro: 'أسئلة واضحة وقائمة مراجعة تحفظها معك قبل مقابلة البائع.',
    glyph: ClipboardCheck,
    saveTitle: 'حفظ قائمة المعاينة',
    note: 'تُحفظ القائمة على هذا الجهاز فقط. هي تحضير شخصي؛ الفحص الفني والمراجعة المتخصصة لهما دور مستقل.',
    Body: InspectionPlan,
  },
  budget: {
    title: 'قارن التكلفة الكاملة',
    intro: 'اجمع السعر والمصاريف الإضافية، وقارن حتى ثلاثة اختيارات بالجنيه المصري.',
    glyph: SlidersHorizontal,
    saveTitle: 'حفظ المقارنة',
    note: 'الحساب من أرقامك، وليس عرض سعر أو تقييمًا لجودة الاختيار. تُحفظ المقارنة على هذا الجهاز فقط.',
    Body: BudgetPlan,
  },
  moving: {
    title: 'خطّط للنقل والتجهيز',
    intro: 'موعدك وتفاصيلك ومهامك، في خطة واحدة ترجع لها وقت ما تحتاج.',
    glyph: Truck,
    saveTitle: 'حفظ خطة النقل',
    note: 'هذه خطة شخصية على جهازك. حفظ الموعد لا يحجز خدمة ولا يرسل طلبًا.',
    Body: MovingPlan,
  },
};

const styles = {
  note: { padding: 14, borderRadius: radius.md, backgroundColor: colors.lightSoft },
} as const;
