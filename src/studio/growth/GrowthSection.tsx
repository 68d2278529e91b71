/*
 * Brings together the growth figures, the campaigns and the bundles, with buttons that open a form
 * for a new one of either kind. Figures and lists come from `state.growth`, while the offers for
 * the forms come from the inventory. The open form is a single value here, so the two forms can't
 * be visible together. The forms save through the studio and report back just by asking to be
 * closed.
 */
import { useState } from 'react';

import { MANAGER_ROLES, mayActFor } from '@/core/companies';
import type { Growth } from '@/core/wire/studio/growth';
import { Card } from '@/kit/content/Card';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { ScreenBody } from '@/kit/frames/Screen';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { useStudio } from '../studio';
import { BundleCard } from './BundleCard';
import { BundleForm } from './BundleForm';
import { CampaignCard } from './CampaignCard';
import { CampaignForm } from './CampaignForm';
import { ProportionBar } from './ProportionBar';

/** Shows how people find and buy the member's goods, and manages campaigns and bundles. */
export function GrowthSection() {
  const { state, me } = useStudio();
  // Undefined means that no form is open.
  const [openForm, setOpenForm] = useState<'campaign' | 'bundle'>();
  const { funnel, campaigns, bundles } = state.growth;
  // The inventory can hold offers of companies where the member has a lesser role. Both forms get
  // this narrower list, and if it is empty, a hint explains what to do.
  const offers = state.inventory.filter((offer) =>
    mayActFor(state.companies, offer, me.id, MANAGER_ROLES),
  );
  // One `onClose` serves both forms, since clearing the value closes whichever is open.
  const formProps = { offers, onClose: () => setOpenForm(undefined) };
  return (
    <ScreenBody>
      <SectionTitle title="الحملات والحزم" />
      <Text color={colors.ink2}>
        الترويج محاكاة بلا دفع. تُحتسب زيارة تفاصيل المنتج مرة لكل حساب يوميًا، بقيمة تجريبية 0.10 من
        عملة العرض، ضمن الميزانية اليومية والكلية.
      </Text>
      <Funnel funnel={funnel} />
      <Box style={styles.buttons}>
        <Box style={styles.button}>
          <Button title="حملة جديدة" onPress={() => setOpenForm('campaign')} />
        </Box>
        <Box style={styles.button}>
          <Button outline title="حزمة جديدة" onPress={() => setOpenForm('bundle')} />
        </Box>
      </Box>
      {offers.length ? null : (
        <Text color={colors.ink2}>أضف عروضًا إلى مخزونك أولًا، أو اطلب صلاحية مدير النشاط.</Text>
      )}
      {campaigns.map((campaign) => (
        <CampaignCard key={campaign.id} campaign={campaign} />
      ))}
      {bundles.map((bundle) => (
        <BundleCard key={bundle.id} bundle={bundle} />
      ))}
      {/* Both forms stay mounted, so that they keep what was typed while they are closed. */}
      <CampaignForm {...formProps} visible={openForm === 'campaign'} />
      <BundleForm {...formProps} visible={openForm === 'bundle'} />
    </ScreenBody>
  );
}

/**
 * Draws a bar for each step against the largest count, not against the step before, since the
 * counts are independent of each other.
 */
function Funnel({ funnel }: Pick<Growth, 'funnel'>) {
  // With counts of 40, 80, 20 and 4 the bars fill 50%, 100%, 25% and 5%. If all are 0, the maximum
  // is 0 too, and `ProportionBar` then draws an empty bar instead of dividing by zero.
  const maxCount = Math.max(...Object.values(funnel));
  return (
    <Card>
      <Text weight="bold">مسار البحث والشراء</Text>
      {STEPS.map(({ key, label }) => (
        <Box key={key} style={styles.step}>
          <Text>
            {label}
            {`: ${funnel[key]}`}
          </Text>
          <ProportionBar of={funnel[key]} whole={maxCount} />
        </Box>
      ))}
      <Text size={12} color={colors.ink2}>
        آخر 90 يومًا أو فترة الباقة الأقصر. أعداد مسارات مستقلة، وليست نسبة تحويل أو أشخاصًا فريدين.
        تشمل الإعلانات والكتالوج؛ لا تعرض هوية الباحثين. بيانات التواصل تعني ضغط الزر ولا تؤكد حدوث
        مكالمة.
      </Text>
    </Card>
  );
}

/**
 * The order here is the order on the card. `as const` keeps the keys as literal types, so that the
 * compiler can check them against the funnel.
 */
const STEPS = [
  { key: 'search', label: 'فتح من نتائج البحث' },
  { key: 'view', label: 'فتح التفاصيل' },
  { key: 'contact', label: 'محاولات تواصل' },
  { key: 'order', label: 'مسارات انتهت بطلب' },
] as const;

const styles = {
  buttons: { flexDirection: 'row', gap: 10 },
  button: { flex: 1 },
  step: { gap: 4 },
} as const;
