/*
 * Lets the member promote one offer for a number of days within a total and a daily budget. The
 * form keeps its entries while it is hidden, and saving turns the days into start and end times
 * through `usePeriod`. It closes after a successful save and stays open after a failed one.
 */
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import { FormPage } from '@/kit/forms/FormPage';
import { useForm } from '@/kit/forms/useForm';
import { useStillOpen } from '@/kit/forms/useStillOpen';
import { OverPage } from '@/kit/frames/OverPage';
import { joined } from '@/locale/joined';

import { useStudio } from '../studio';
import { DAYS_FIELD, TITLE_FIELD, usePeriod } from './fields';

/**
 * Both growth forms take these props, so one object from the section can serve them.
 */
export interface GrowthFormProps {
  visible: boolean;
  /** The offers that the member may promote. */
  offers: readonly CatalogOffer[];
  onClose: () => void;
}

/** The form for a campaign, which promotes one offer within a budget. */
export function CampaignForm({ visible, offers, onClose }: GrowthFormProps) {
  const { send } = useStudio();
  const isOpen = useStillOpen(visible);
  const periodOf = usePeriod(visible);
  // The currency is part of an offer's label because the two budgets are typed without one. The
  // amounts are in hundredths: the defaults are 100 in total and 10 a day, so the 7 default days
  // can use at most 70.
  const form = useForm(
    [
      TITLE_FIELD,
      DAYS_FIELD,
      {
        key: 'offer',
        label: 'المنتج المراد ترويجه',
        kind: 'choice',
        required: true,
        items: offers.map(({ id, title, currency }) => ({
          value: id,
          label: joined([title, currency]),
        })),
      },
      { key: 'budget', label: 'الميزانية الكلية التجريبية', kind: 'money', required: true },
      { key: 'dailyBudget', label: 'الحد اليومي التجريبي', kind: 'money', required: true },
    ],
    { days: '7', budget: 100_00, dailyBudget: 10_00 },
  );
  if (!visible) return null;
  return (
    <OverPage title="حملة جديدة" onClose={onClose}>
      <FormPage
        form={form}
        action="أوافق وأنشئ حملة تجريبية"
        save={async ({ title, days, offer, budget, dailyBudget }) => {
          const campaign = { title, ...periodOf(days), offer, budget, dailyBudget };
          // The consent is the press itself: the button's title says that the member agrees, so
          // there is no separate field for it.
          await send('growth.campaign.save', { ...campaign, consent: true });
          if (isOpen()) onClose();
        }}
        onCancel={onClose}
      />
    </OverPage>
  );
}
