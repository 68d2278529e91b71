/*
 * Shows the store's rules as boxes with a readable summary and the buttons that change them. A
 * form saves just its own part of the rules, through the common `save`. Most forms start from the
 * store given by `edit`, so that changes made since the last render aren't overwritten. `Rule`
 * decides who sees a box and its buttons, and the small text functions at the end write the
 * summaries.
 */
import { money } from '@/core/amounts';
import type { DeliveryRules, DeliverySlot, ShippingRules } from '@/core/wire/studio/commerce';
import { ScreenBody } from '@/kit/frames/Screen';
import { deny } from '@/lib/deny';
import { counted, countedAfterPreposition } from '@/locale/counted';
import { joined } from '@/locale/joined';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';
import { govName } from '@/shop/rules/governorates';

import { branchGovForm, deliveryForm, giftWrapForm, shippingForm, slotForm } from './rulesForms';
import { useSelling } from './selling';
import { SettingBox, type SettingBoxProps } from './SettingBox';
import { weekdaysText } from './typedText';

/** A store's rules for shipping, delivery days, time slots and gift wrapping. */
export function RulesSection() {
  const { rules, company, open, edit, change, send } = useSelling();
  // A store without rules gives undefined parts and no slots, and the boxes then show their
  // fallback texts.
  const { shipping, delivery, slots = [], giftWrap, branchGov } = rules ?? {};
  // The slot that is last on screen, remembered so that the deletion hits the one the member saw.
  const lastSlot = slots.at(-1);
  const branches = company?.branches ?? [];
  // Sends a part of the rules, such as the shipping alone, with the company's id.
  const save = (fields: object) => send('shop.rules.save', { company: company?.id, ...fields });

  return (
    <ScreenBody>
      <Rule
        title={say('الشحن', 'Shipping')}
        lines={[shipping ? shippingText(shipping) : 'يُستخدم رسم الشحن المكتوب في كل عرض.']}
        buttons={[
          {
            title: 'قواعد الشحن',
            onPress: () =>
              edit((store) => {
                // The check compares the rendered rules with the newest ones. A store that never
                // had shipping rules passes it, and its form opens with undefined.
                const newestRules = store.rules?.shipping;
                // If a colleague has removed the rules, saving untouched fields would make shipping free.
                if (shipping && !newestRules) deny(RULES_REMOVED);
                return shippingForm(newestRules, save);
              }),
          },
          shipping && {
            title: 'إلغاء قواعد الشحن',
            danger: true,
            // Null stands for removing the rules. The box offers this button only while there are
            // some.
            onPress: () => change('shop.rules.save', { company: company?.id, shipping: null }),
          },
        ]}
      />
      <Rule
        title="وعد التسليم"
        lines={[delivery ? deliveryText(delivery) : 'يُستخدم «مدة التوصيل» في كل عرض.']}
        buttons={[
          {
            title: 'قواعد التسليم',
            onPress: () => edit((store) => deliveryForm(store.rules?.delivery, save)),
          },
        ]}
      />
      <Rule
        title="مواعيد توصيل القطع الكبيرة"
        lines={slots.map(slotText)}
        buttons={[
          {
            title: 'إضافة فترة',
            // The form receives the newest slots, because the list is saved as a whole and an
            // older copy would undo other changes.
            onPress: () => edit((store) => slotForm(store.rules?.slots, save)),
          },
          slots.length > 0 && {
            title: 'حذف آخر فترة',
            danger: true,
            // Filters the newest list by id, not by position. If a and b were on screen and c has
            // been added since, b goes while a and c stay. If b is already gone, nothing more is
            // removed.
            onPress: () =>
              change('shop.rules.save', (store) => ({
                company: company?.id,
                slots: store.rules?.slots?.filter(({ id }) => id !== lastSlot?.id) ?? [],
              })),
          },
        ]}
      />
      <Rule
        title="تغليف الهدايا"
        lines={[giftWrapText(giftWrap)]}
        buttons={[
          {
            title: say('رسوم التغليف', 'Edit gift wrapping fee'),
            onPress: () => open(giftWrapForm(giftWrap, save)),
          },
        ]}
      />
      {branches.length ? (
        <Rule
          title="محافظات الفروع (للتسليم السريع من مخزون الفرع)"
          lines={branches.map(
            ({ id, name }) => `${name}: ${translate(govName(branchGov?.[id]) || 'غير محددة')}`,
          )}
          buttons={[
            {
              title: 'تحديد محافظات الفروع',
              // Branches and their governorates both come from the newest store, so the form fits
              // branches added or removed since the render.
              onPress: () =>
                edit((store) =>
                  branchGovForm(store.company?.branches, store.rules?.branchGov, save),
                ),
            },
          ]}
        />
      ) : null}
    </ScreenBody>
  );
}

const RULES_REMOVED = 'لم يعد هذا العنصر موجودًا.';

/** A rule that all staff of the store see, and only its managers change. */
function Rule({ buttons, ...rule }: Omit<SettingBoxProps, 'busy'>) {
  const { runsStore, busy } = useSelling();
  // Staff who can't change rules don't see a box without lines, such as the delivery slots when
  // there are none. Managers do see it, since they need its button to add the first one.
  if (!runsStore && !rule.lines.length) return null;
  // Everyone else gets the same box with an empty list of buttons.
  return <SettingBox {...rule} busy={busy} buttons={runsStore ? buttons : []} />;
}

/**
 * The flat fee is named in both modes. A `freeAbove` of 0 means that there is no free shipping
 * limit, so that part is left out.
 */
const shippingText = ({ mode, flat, freeAbove }: ShippingRules) =>
  joined([
    mode === 'governorate' ? 'حسب المحافظة' : 'رسم ثابت',
    `ثابت ${money(flat)}`,
    freeAbove > 0 && `مجاني فوق ${money(freeAbove)}`,
  ]);

/**
 * Days of closure are mentioned only if there are some.
 */
const deliveryText = (rules: DeliveryRules) =>
  joined([
    `تجهيز ${countedAfterPreposition(rules.processingDays, 'يوم')}`,
    `آخر موعد ${rules.cutoff}`,
    `نقل افتراضي ${counted(rules.defaultDays, 'يوم')}`,
    `من فرع قريب ${counted(rules.localDays, 'يوم')}`,
    rules.closed.length > 0 && `إجازة ${weekdaysText(rules.closed)}`,
  ]);

const slotText = ({ label, from, to, days, capacity }: DeliverySlot) =>
  `${label}: ${from}–${to} · ${weekdaysText(days)} · سعة ${countedAfterPreposition(capacity, 'طلب')}`;

function giftWrapText(fee: number | undefined): string {
  // Tests for undefined first, because a fee of 0 is a real setting: undefined means that wrapping
  // isn't offered, and 0 that it is free.
  if (fee === undefined) return 'غير متاح';
  return fee ? money(fee) : 'مجاني';
}
