/*
 * Shows the profile of one employer, the jobs still open and the reviews, for the member named in
 * the address or for the viewer when none is named. The specialists document supplies both profile
 * and jobs, so they appear once it has loaded. Only the viewer's own page has buttons to create,
 * edit or hide the profile. Editing opens a form over the page, and hiding asks for confirmation
 * first.
 */
import { useRouter } from 'expo-router';
import Building2 from 'lucide-react-native/icons/building-2';

import { CompanyReviews } from '@/careers/reviews/CompanyReviews';
import type { SpecialistsState } from '@/core/wire/specialists/document';
import type { EmployerProfile } from '@/core/wire/specialists/employers';
import type { SessionUser } from '@/core/wire/user';
import { Card } from '@/kit/content/Card';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { Empty, Feedback, Loaded } from '@/kit/data/states';
import { useFormOver } from '@/kit/forms/FormOver';
import { confirm } from '@/kit/frames/Alert';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { ScreenBody } from '@/kit/frames/Screen';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { isOpen } from '../jobs/rules';
import { useSpecialists } from '../useSpecialists';
import { EmployerProfileCard } from './EmployerProfileCard';
import { employerForm } from './form';

/** The page of an employer: profile, open jobs and reviews. */
export function EmployerScreen() {
  return (
    <MemberScreen title="ملف صاحب العمل" scroll={false}>
      {(me) => <Employer me={me} />}
    </MemberScreen>
  );
}

/**
 * Receives the signed-in user from MemberScreen, so the code below can rely on having an id to
 * compare with.
 */
function Employer({ me }: { me: SessionUser }) {
  const { owner: ownerParam } = useRouteParams('owner');
  const { document, act, send, busyWith, error } = useSpecialists();
  const form = useFormOver();

  // The address may contain anything, so this may be NaN.
  const ownerId = ownerParam === undefined ? me.id : Number(ownerParam);
  // The state comes in as an argument because it exists only inside Loaded. Without a profile the
  // same form creates a new one.
  const editProfile = (state: SpecialistsState, profile?: EmployerProfile) =>
    form.open(employerForm(state, me, profile, send));
  // Hiding deletes what the employer wrote, hence the question beforehand; a refusal ends here
  // with nothing sent.
  async function hideProfile(profile: EmployerProfile) {
    const isConfirmed = await confirm('إخفاء الملف التعريفي؟', 'يُحذف ما كتبته فيه.', {
      action: 'إخفاء',
      danger: true,
    });
    if (isConfirmed) await act('employer.remove', profile);
  }

  // The form's element stands beside Loaded and not inside it, so it doesn't depend on what Loaded
  // renders.
  return (
    <ScreenBody footer={error ? <Feedback error={error} /> : null}>
      <Loaded of={document}>
        {(state) => {
          // NaN equals nothing, itself included, so an address such as "abc" finds no profile,
          // shows no edit buttons and lists no jobs. The reviews are held back by the test for an
          // id above 0, which NaN fails too.
          const profile = state.employers.find((employer) => employer.owner === ownerId);
          return (
            <>
              {profile ? (
                <EmployerProfileCard profile={profile} />
              ) : (
                <Empty glyph={Building2} title="لم تضف جهة التوظيف ملفًا تعريفيًا بعد." />
              )}
              {ownerId === me.id ? (
                <Button
                  title={profile ? 'تحرير ملف صاحب العمل' : 'إنشاء ملف صاحب العمل'}
                  onPress={() => editProfile(state, profile)}
                />
              ) : null}
              {ownerId === me.id && profile ? (
                <Button
                  outline
                  title="إخفاء الملف التعريفي"
                  busy={busyWith('employer.remove')}
                  onPress={() => void hideProfile(profile)}
                />
              ) : null}
              <OpenJobs state={state} ownerId={ownerId} />
              {ownerId > 0 ? <CompanyReviews employerId={ownerId} /> : null}
            </>
          );
        }}
      </Loaded>
      {form.element}
    </ScreenBody>
  );
}

/**
 * Takes the loaded state as a prop, so it reads the same data as the profile above it.
 */
function OpenJobs({ state, ownerId }: { state: SpecialistsState; ownerId: number }) {
  const router = useRouter();
  // The cheap tests on owner and category come first, so the settings are looked up only for this
  // employer's job listings. A job without settings passes undefined to isOpen, which has to
  // decide that case. The time is the state's own now and not the device's clock.
  const jobs = state.listings.filter((listing) => {
    if (listing.owner !== ownerId || listing.category !== 'jobs') return false;
    const settings = state.jobs.find((job) => job.listing === listing.id);
    return isOpen(settings, state.now);
  });
  return (
    <>
      <SectionTitle title="الوظائف المتاحة" />
      {jobs.length ? null : <Text color={colors.ink2}>لا وظائف مفتوحة حاليًا.</Text>}
      {jobs.map(({ id, title, city }) => (
        <Card key={id} about={title}>
          <Text userContent weight="bold">
            {title}
          </Text>
          <Text color={colors.ink2}>{city}</Text>
          <Button
            outline
            title="عرض الوظيفة والتقديم"
            onPress={() => router.push(`/specialists?section=jobs&listing=${id}`)}
          />
        </Card>
      ))}
    </>
  );
}
