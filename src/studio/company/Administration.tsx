/*
 * Shows a company's plan and its use of the plan's limits, and offers the changes its managers can
 * make: plan, settings, branches, staff and pictures. Plan changes run directly through the
 * studio's act, while settings, branches and invitations open forms that send their own actions.
 * Pictures have an action of their own, since choosing one comes before anything is sent, and its
 * errors are shown at the bottom.
 */
import { companyPlans, planOf, type PlanKey } from '@/core/companies';
import { pickCatalogPhoto } from '@/core/privateFiles';
import type { StudioCompany } from '@/core/wire/studio/companies';
import { Button } from '@/kit/controls/Button';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { deny } from '@/lib/deny';
import { counted } from '@/locale/counted';

import { useStudio } from '../studio';
import { branchForm, inviteForm, settingsForm } from './forms';

/** The settings of a company, which only its owner and managers see. */
export function Administration({ company }: { company: StudioCompany }) {
  const { state, act, send, open, edit, busy, busyWith } = useStudio();
  const pictureAction = useAction();
  const { id, plan, members } = company;
  const limits = planOf(company);
  // Former members stay in the list as inactive and don't count towards the limit.
  const memberCount = members.filter(({ active }) => active).length;
  // The inventory can hold offers of several companies as well as the member's own, so it is
  // narrowed to this one.
  const offerCount = state.inventory.filter((offer) => offer.company === id).length;

  // The kind is both the busy key and the name of the field sent, so choosing a logo sends { id,
  // logo: path } and leaves the cover alone.
  const changePicture = (kind: 'logo' | 'cover') =>
    void pictureAction.run(kind, async () => {
      // No path means that no picture was chosen, and nothing is sent.
      const path = await pickCatalogPhoto();
      if (path) await send('company.brand', { id, [kind]: path });
    });

  // The settings form is built by a function of the state, not from the company prop, so it can be
  // filled from newer data. If the company is gone by then, deny stops it.
  return (
    <>
      <Box style={ui.box}>
        <Text weight="bold">باقة الشركة التجريبية</Text>
        <Text>{`الفريق: ${memberCount} / ${limits.members} · العروض: ${offerCount} / ${limits.offers}`}</Text>
        <Text size={13} color={colors.ink2}>
          لا دفع أو تجديد تلقائي. تطبق حدود الأعضاء والعروض وفترة التقارير.
        </Text>
        {(Object.keys(companyPlans) as PlanKey[]).map((key) => {
          // Each button joins the company id and plan key into its busy key, so only the pressed
          // one shows progress while all are disabled. The current plan's button stays disabled.
          const { name, members: maxMembers, offers: maxOffers } = companyPlans[key];
          return (
            <Button
              key={key}
              outline
              title={`${name} · ${counted(maxMembers, 'عضو')} · ${counted(maxOffers, 'عرض')}`}
              busy={busyWith(id + key)}
              disabled={busy || plan === key}
              onPress={() =>
                void act('company.plan', { id, plan: key, consent: true }, { key: id + key })
              }
            />
          );
        })}
        <Text size={13} color={colors.ink2}>{`فترة التقارير: ${limits.reportDays} يومًا`}</Text>
      </Box>
      <Button
        outline
        title="تعديل النشاط والسياسة والإجازة"
        onPress={() =>
          edit(({ companies }) =>
            settingsForm(
              companies.find((company) => company.id === id) ?? deny('المتجر غير موجود.'),
              send,
            ),
          )
        }
      />
      <SmallButtons>
        <SmallButton title="إضافة فرع" onPress={() => open(branchForm(id, send))} />
        <SmallButton title="دعوة موظف مسجل" onPress={() => open(inviteForm(id, send))} />
        <SmallButton
          title="تغيير شعار الشركة"
          busy={pictureAction.busyWith('logo')}
          disabled={busy}
          onPress={() => changePicture('logo')}
        />
        <SmallButton
          title="تغيير غلاف الشركة"
          busy={pictureAction.busyWith('cover')}
          disabled={busy}
          onPress={() => changePicture('cover')}
        />
      </SmallButtons>
      <Feedback error={pictureAction.error} />
    </>
  );
}
