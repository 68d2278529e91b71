/*
 * Lets users edit their talent profile and switch its visibility to employers. `OpenToWork` owns
 * the loaded profile and `ProfileForm` posts the changes. The server's answer replaces the loaded
 * profile through `setData`, so the card and the buttons follow what was saved, not what is being
 * typed.
 */
import { numIn } from '@/core/amounts';
import { vtPost } from '@/core/topics';
import { readTalentProfile, type TalentProfile } from '@/core/wire/talent';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { Feedback, Loaded } from '@/kit/data/states';
import { FormFields } from '@/kit/forms/FormFields';
import { AMOUNT_HELP } from '@/kit/forms/formModel';
import { useForm } from '@/kit/forms/useForm';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { ScreenBody } from '@/kit/frames/Screen';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { readLenientAmount } from '@/lib/digits';
import { say } from '@/locale/say';

import { BadgeList } from './badges/BadgeList';
import { EditCvButton } from './EditCvButton';
import { talentCityItems } from './talentCityItems';
import { useTalentProfile } from './useTalentProfile';

/** The form with which users make their CV visible to employers, or hide it again. */
export function OpenToWork() {
  const profile = useTalentProfile();
  return (
    <Loaded of={profile}>
      {(data) => data && <ProfileForm profile={data} onChange={profile.setData} />}
    </Loaded>
  );
}

interface ProfileProps {
  profile: TalentProfile;
  /**
   * Receives the profile from the server's answer, not the typed values.
   */
  onChange: (profile: TalentProfile) => void;
}

function ProfileForm({ profile, onChange }: ProfileProps) {
  const { openToWork, cvReady, cities } = profile;
  // The years are edited as text: 5 becomes "5", and 0 becomes an empty field. City and title are
  // posted under the same keys that they have here.
  const form = useForm(
    [
      { key: 'cityId', label: 'مدينتك', kind: 'choice', items: talentCityItems(cities) },
      {
        key: 'experienceYears',
        label: 'سنوات الخبرة',
        keyboard: { keyboardType: 'numeric' },
        // "10-12" has to be refused: it would be saved as 0 years.
        check: (text: unknown) =>
          Number.isNaN(readLenientAmount(String(text))) ? AMOUNT_HELP : undefined,
      },
      { key: 'desiredTitle', label: 'المسمى الذي تبحث عنه (اختياري)', maxLength: 120 },
    ],
    { ...profile, experienceYears: String(profile.experienceYears || '') },
  );
  // While a save runs, the changes don't count as unsaved.
  useUnsaved(form.changed && !form.busy);
  // Visibility and fields go out in one request, so hiding the profile also sends the edits made
  // so far. Both switches pass an empty notice; their result shows in the card and the buttons.
  const save = (isVisible: boolean, notice: string) =>
    void form.submit(async ({ experienceYears, ...typed }) => {
      // The years are taken out of the typed values, because they are text in the form and are
      // sent as a number.
      const body = { openToWork: isVisible, ...typed, experienceYears: numIn(experienceYears) };
      // If the request fails, `onChange` isn't reached and the previous profile stays on screen.
      onChange(readTalentProfile(await vtPost('talent', 'profile.save', body)));
    }, notice);

  // The footer depends on the saved `openToWork`. `cvReady` is required only for becoming visible:
  // a visible user can save or hide the profile without it.
  return (
    <ScreenBody
      footer={
        <>
          <Feedback error={form.error} notice={form.notice} />
          {openToWork ? (
            <>
              <Button
                title="حفظ التعديلات"
                busy={form.busy}
                onPress={() => save(true, 'حُفظت التعديلات.')}
              />
              <Button
                outline
                title="إيقاف الظهور لأصحاب العمل"
                disabled={form.busy}
                onPress={() => save(false, '')}
              />
            </>
          ) : (
            <Button
              title="أنا متاح للعمل — أظهر سيرتي"
              busy={form.busy}
              disabled={!cvReady}
              onPress={() => save(true, '')}
            />
          )}
        </>
      }
    >
      <VisibilityCard profile={profile} />
      <FormFields form={form} />
    </ScreenBody>
  );
}

/**
 * Shows the saved state, so typing in the form below doesn't change it. A ready CV is shown by its
 * headline; otherwise the card asks for the CV and links to its editor, since the button for
 * becoming visible is disabled until then.
 */
function VisibilityCard({
  profile: { openToWork, cvReady, cv, badges },
}: {
  profile: TalentProfile;
}) {
  return (
    <Card style={openToWork && styles.open}>
      <Text weight="bold" size={17} color={openToWork ? colors.ok : colors.ink}>
        {openToWork ? '✓ أنت متاح للعمل' : 'غير ظاهر لأصحاب العمل'}
      </Text>
      {cvReady ? (
        <Text userContent weight="medium">
          {say(`سيرتك: ${cv.headline}`, `Your CV: ${cv.headline}`)}
        </Text>
      ) : null}
      <BadgeList badges={badges} />
      <Text size={13} color={colors.ink2}>
        عند التفعيل يجد أصحاب العمل المسجلون سيرتك في البحث (المسمى والمهارات والمدينة وسنوات الخبرة
        واسمك الأول فقط). رقمك لا يظهر؛ التواصل برسائل تافريو، ويمكنك الإيقاف في أي وقت.
      </Text>
      {cvReady ? null : (
        <>
          <Text weight="medium">أكمل سيرتك المهنية أولًا.</Text>
          <EditCvButton outline />
        </>
      )}
    </Card>
  );
}

/**
 * The border has the background's colour, so it doesn't stand out on the tinted card.
 */
const styles = {
  open: { backgroundColor: colors.okSoft, borderColor: colors.okSoft },
} as const;
