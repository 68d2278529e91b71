/*
 * Chooses between two layouts for the signed-in member. An owner whose company isn't verified yet
 * gets a form to send or update the request; others get the current status or a button to create a
 * company. Both layouts end with the review queue, and all parts use the one live document loaded
 * here, so a sent request or decision shows up through the same state.
 */
import { useRouter } from 'expo-router';

import { studio } from '@/core/documents';
import type { StudioCompany } from '@/core/wire/studio/companies';
import type { StudioState } from '@/core/wire/studio/document';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { Loaded } from '@/kit/data/states';
import { useDocument, type LiveDocument } from '@/kit/data/useDocument';
import { FormFields } from '@/kit/forms/FormFields';
import { FormPage } from '@/kit/forms/FormPage';
import { useForm } from '@/kit/forms/useForm';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { ScreenBody } from '@/kit/frames/Screen';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { RequestState } from './RequestState';
import { ReviewQueue } from './ReviewQueue';

/** The page on which owners ask to have their company verified, and staff review such requests. */
export function VerificationScreen() {
  return (
    <MemberScreen title="توثيق الشركات" scroll={false}>
      {(me) => <Verification myId={me.id} />}
    </MemberScreen>
  );
}

function Verification({ myId }: { myId: number }) {
  // Loaded once and handed down, so the request form and the queue act on the same copy.
  const liveDocument = useDocument(studio);
  return (
    <Loaded of={liveDocument.document}>
      {(state) => {
        // Being a member isn't enough: the company has to be owned by this user. If several are,
        // the first one counts.
        const company = state.companies.find(({ owner }) => owner === myId);
        // A company without any request passes too, since its undefined status differs from
        // 'verified'. Pending and rejected requests can thus be corrected and sent again, while a
        // verified company falls through to the plain layout.
        const canRequest = company && company.verification?.status !== 'verified';
        return canRequest ? (
          <RequestPage
            key={company.id}
            company={company}
            state={state}
            liveDocument={liveDocument}
          />
        ) : (
          <ScreenBody>
            <Intro />
            {company ? <RequestState company={company} /> : <FirstCompany />}
            <ReviewQueue state={state} liveDocument={liveDocument} />
          </ScreenBody>
        );
      }}
    </Loaded>
  );
}

interface RequestPageProps {
  company: StudioCompany;
  state: StudioState;
  liveDocument: LiveDocument<StudioState>;
}

/**
 * Starts from the earlier request, if there is one, and sends it again with the edited values on
 * top. The order of the spreads matters: new values replace old ones, and the company's `id` comes
 * after both so that neither can override it. The parent keys this component by company, so
 * another company starts with a fresh form.
 */
function RequestPage({ company, state, liveDocument }: RequestPageProps) {
  const { id, verification } = company;
  // For a first request `verification` is undefined and the form has no initial values.
  const form = useForm(FIELDS, verification);
  return (
    <FormPage
      form={form}
      action={verification ? 'تحديث طلب التوثيق' : 'إرسال طلب التوثيق'}
      doneText="وصلنا طلبك، وستظهر نتيجته هنا."
      save={({ consent, ...values }) =>
        liveDocument.send('company.verification.request', {
          ...verification,
          ...values,
          id,
          consent,
        })
      }
    >
      <Intro />
      <RequestState company={company} />
      <FormFields form={form} />
      <ReviewQueue state={state} liveDocument={liveDocument} />
    </FormPage>
  );
}

/**
 * Shared by both layouts, so the explanation stays the same with and without the form.
 */
const Intro = () => (
  <>
    <SectionTitle title="هوية موثوقة لمتجرك" />
    <Text color={colors.ink2}>
      تُراجع هوية الشركة وتفويض ممثلها وملكية نطاقها قبل ظهور شارة التوثيق. تطابق البريد مع الموقع
      وحده لا يمنح الشارة.
    </Text>
  </>
);

/**
 * Shown to members who own no company, since a request needs a company's id.
 */
function FirstCompany() {
  const router = useRouter();
  return <Button title="إنشاء شركتي أولًا" onPress={() => router.push('/studio?section=company')} />;
}

/**
 * Apart from `consent`, these keys are the ones that `ReviewQueue` shows to staff, so renaming one
 * means changing both places.
 */
const FIELDS = [
  { key: 'legalName', label: 'الاسم القانوني للشركة', maxLength: 500 },
  {
    key: 'website',
    label: 'الموقع الرسمي HTTPS',
    maxLength: 500,
    kind: 'link',
  },
  { key: 'email', label: 'بريد ممثل الشركة على نطاقها', kind: 'email', maxLength: 500 },
  {
    key: 'evidence',
    label: 'مرجع السجل وتفويض التمثيل — دون كلمات مرور أو أسرار',
    kind: 'lines',
    maxLength: 1500,
  },
  {
    key: 'consent',
    label: 'أنا مخوّل بتمثيل الشركة وأوافق على مراجعة البيانات',
    kind: 'toggle',
  },
] as const;
