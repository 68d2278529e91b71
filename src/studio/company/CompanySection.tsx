/*
 * Shows a member's companies and the invitations waiting for them, and lets them start a company
 * or accept an invitation. The section works out from the member's role whether they administer
 * each company and hands that down, so the cards and member rows don't check roles themselves.
 * Accepting and revoking go through the studio's act, each with a busy key of its own.
 */
import { holdsRole, MANAGER_ROLES } from '@/core/companies';
import { statusNames } from '@/core/statusNames';
import type { CompanyMember, StudioCompany } from '@/core/wire/studio/companies';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { SmallButton } from '@/kit/controls/SmallButton';
import { ScreenBody } from '@/kit/frames/Screen';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { ui } from '@/kit/look/ui';
import { labelOf } from '@/lib/collections';
import { translate } from '@/locale/translate';

import { useStudio } from '../studio';
import { Administration } from './Administration';
import { CompanyIntro } from './CompanyIntro';
import { newCompanyForm } from './forms';

/** The companies that the member works for, and invitations to join others. */
export function CompanySection() {
  // The button for creating a company disappears once the member owns one; working for somebody
  // else's company doesn't count. The new form starts with the business name from the profile, if
  // there is one.
  const { state, me, open, send, act, busyWith } = useStudio();
  const { companies, invitations } = state;
  return (
    <ScreenBody>
      {companies.some(({ owner }) => owner === me.id) ? null : (
        <Button
          title="إنشاء مساحة شركتي"
          onPress={() => open(newCompanyForm(me.business_name ?? '', send))}
        />
      )}
      {invitations.map(({ id, company, name, role }) => (
        <Card key={id}>
          <Text>{`دعوة من ${name} بدور ${translate(labelOf(statusNames, role))}`}</Text>
          <Button
            title="قبول الدعوة"
            accessibilityLabel={`قبول دعوة ${name}`}
            busy={busyWith(id)}
            onPress={() => void act('company.accept', { id: company, invite: id }, { key: id })}
          />
        </Card>
      ))}
      {companies.map((company) => (
        <Company
          key={company.id}
          company={company}
          administers={holdsRole(companies, company.id, me.id, MANAGER_ROLES)}
        />
      ))}
    </ScreenBody>
  );
}

/**
 * All staff see the introduction, branches and active colleagues, but only those who administer it
 * get the settings and the buttons for revoking access. A branch without a radius is shown with 10
 * km.
 */
function Company({ company, administers }: { company: StudioCompany; administers: boolean }) {
  const { id, branches, members } = company;
  return (
    <Card>
      <CompanyIntro of={company} />
      {administers ? <Administration company={company} /> : null}
      {branches.map((branch) => (
        <Text key={branch.id} size={13}>
          {`الفرع: ${[branch.name, branch.address, branch.area].filter(Boolean).join(' · ')} · نطاق ${branch.radius ?? 10} كم`}
        </Text>
      ))}
      {members
        .filter(({ active }) => active)
        .map((member) => (
          <Member
            key={member.user}
            member={member}
            companyId={id}
            removable={administers && member.role !== 'owner'}
          />
        ))}
    </Card>
  );
}

interface MemberProps {
  member: CompanyMember;
  companyId: string;
  /**
   * False on the owner's row, even for the owner, so a company can't lose its owner from here.
   */
  removable: boolean;
}

function Member({ member: { user, name, role }, companyId, removable }: MemberProps) {
  const { act, busyWith } = useStudio();
  // Somebody can work for several of the companies listed, so the user alone wouldn't tell two
  // rows apart.
  const key = `${companyId} ${user}`;
  return (
    <Box style={ui.between}>
      <Text userContent style={styles.words}>
        {`${name} · ${translate(labelOf(statusNames, role))}`}
      </Text>
      {removable ? (
        <SmallButton
          danger
          title="إلغاء الوصول"
          accessibilityLabel={`إلغاء وصول ${name}`}
          busy={busyWith(key)}
          onPress={() => void act('company.revoke', { id: companyId, user }, { key })}
        />
      ) : null}
    </Box>
  );
}

/**
 * Lets the name take the remaining width, so a long one wraps instead of pushing the button out.
 */
const styles = { words: { flex: 1 } } as const;
