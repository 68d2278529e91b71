/*
 * Loads the user's identity status and shows one of three things: a verified badge, a note that
 * the request is pending, or the form for sending a request. The form uploads the name, the number
 * and three photos, and passes the status it gets back to the loaded resource, so the screen moves
 * on without fetching again. A lost reply is settled by asking for the status once more.
 */
import BadgeCheck from 'lucide-react-native/icons/badge-check';
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import Clock from 'lucide-react-native/icons/clock';

import { Comms } from '@/core/accountApi';
import { formOf, type LocalFile } from '@/core/requests';
import { readIdentityStatus, type IdentityStatus } from '@/core/wire/identity';
import { Loaded } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { FormFields } from '@/kit/forms/FormFields';
import type { FormField } from '@/kit/forms/formModel';
import { FormPage } from '@/kit/forms/FormPage';
import { useForm } from '@/kit/forms/useForm';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { ScreenBody } from '@/kit/frames/Screen';
import { Icon, type Glyph } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';
import { tones, type Tone } from '@/kit/look/tones';

/** Asks for photos of the identity card, which the staff check before they verify the account. */
export function IdentityScreen() {
  return (
    <MemberScreen title="توثيق الهوية" scroll={false}>
      <Identity />
    </MemberScreen>
  );
}

function Identity() {
  const identity = useResource(() => Comms.identity().then(readIdentityStatus));
  return (
    <Loaded of={identity}>
      {({ verifiedAt, request }) => {
        // Verification is tested first, so it wins whatever state the last request is in.
        if (verifiedAt) {
          return (
            <ScreenBody>
              <StatusBox
                icon={BadgeCheck}
                tone="green"
                title="هويتك موثّقة ✓"
                message="تظهر شارة الهوية الموثّقة على حسابك وإعلاناتك."
              />
            </ScreenBody>
          );
        }
        // No form is offered while a request is pending, which keeps the user from sending a
        // second one.
        if (request?.status === 'pending') {
          return (
            <ScreenBody>
              <StatusBox
                icon={Clock}
                tone="amber"
                title="طلبك قيد المراجعة"
                message="سنرسل لك إشعارًا بالنتيجة. لا داعي لإعادة الإرسال."
              />
            </ScreenBody>
          );
        }
        // A rejection without a reason becomes an empty string, not undefined, so the form still
        // shows the red box, with its title alone. Without any request, or with another status,
        // the value is undefined and the box is left out.
        const refusal = request?.status === 'rejected' ? (request.reason ?? '') : undefined;
        // `setData` puts the submission's reply in place of the loaded status. A pending reply
        // therefore swaps the form for the amber box at once.
        return <IdentityForm refusal={refusal} onSent={identity.setData} />;
      }}
    </Loaded>
  );
}

interface IdentityFormProps {
  /** The reviewer's reason if the last request was rejected, otherwise undefined. */
  refusal: string | undefined;
  /**
   * Called only after a submission succeeded or was found to have arrived. On any other failure
   * the form stays open.
   */
  onSent: (status: IdentityStatus) => void;
}

function IdentityForm({ refusal, onSent }: IdentityFormProps) {
  // `consent` must be exactly true before the button works, so an untouched toggle counts as a
  // refusal.
  const form = useForm(FIELDS);
  return (
    <FormPage
      form={form}
      action="إرسال للمراجعة"
      disabled={form.entries.consent !== true}
      save={async ({ fullName, nationalId, front, back, selfie }) => {
        const photos: Record<string, LocalFile> = { front, back, selfie };
        // The consent is sent as a fixed "yes" because the form can't be submitted without it. The
        // photos go in under their field keys, which serve as the part names.
        const body = await formOf({ fullName, nationalId, consent: 'yes', ...photos });
        onSent(await checkLostReply(Comms.submitIdentity(body).then(readIdentityStatus)));
      }}
    >
      {refusal === undefined ? null : (
        <StatusBox
          icon={CircleAlert}
          tone="red"
          title="يحتاج طلبك السابق تصحيحًا"
          message={refusal}
          userContent
        />
      )}
      <Text color={colors.ink2}>
        نستخدم الصور للتحقق من هويتك فقط. لا تظهر لأي مستخدم، ولا نحفظ الرقم القومي كاملًا (آخر 4
        أرقام فقط)، وتُحذف الصور بعد 30 يومًا من القرار.
      </Text>
      <FormFields form={form} />
    </FormPage>
  );
}

/** If the reply is lost, asks whether the photos have arrived: uploading them again would take long. */
async function checkLostReply(request: Promise<IdentityStatus>): Promise<IdentityStatus> {
  try {
    // The `await` matters: returning the bare promise would let a rejection leave the function
    // without reaching the catch below.
    return await request;
  } catch (failure) {
    // If this lookup fails as well, it gives null, so the caller sees the first failure and not
    // the second.
    const status = await Comms.identity().then(readIdentityStatus, () => null);
    // Only a pending request proves that the photos arrived. For example, a user whose last
    // request was rejected and whose new upload never got through still finds "rejected" here, and
    // gets the original error.
    if (status?.request?.status === 'pending') return status;
    throw failure;
  }
}

const NO_PHOTO = 'أرفق الصور الثلاث.';
const PHOTO_HINT = 'اختر صورة واضحة كاملة الحواف';

/**
 * The keys `front`, `back` and `selfie` double as names in the upload, so renaming one changes
 * what the server receives. The national number is capped at 14 digits, but no minimum is set
 * here: a 7-digit number is sent as it is.
 */
const FIELDS = [
  { key: 'fullName', label: 'الاسم كما في البطاقة', maxLength: 120, required: true },
  {
    key: 'nationalId',
    label: 'الرقم القومي (14 رقمًا)',
    kind: 'digits',
    maxLength: 14,
    required: true,
  },
  { key: 'front', label: 'وجه البطاقة', kind: 'photo', hint: PHOTO_HINT, required: NO_PHOTO },
  { key: 'back', label: 'ظهر البطاقة', kind: 'photo', hint: PHOTO_HINT, required: NO_PHOTO },
  {
    key: 'selfie',
    label: 'صورة لك وأنت تحمل البطاقة',
    kind: 'photo',
    hint: PHOTO_HINT,
    required: NO_PHOTO,
  },
  {
    key: 'consent',
    label: 'أوافق على استخدام هذه الصور للتحقق من هويتي فقط',
    kind: 'toggle',
  },
] as const satisfies readonly FormField[];

interface StatusBoxProps {
  icon: Glyph;
  tone: Tone;
  title: string;
  message: string;
  /** The message was written by a reviewer. */
  userContent?: boolean;
}

/**
 * An empty message leaves out its line altogether. The live region has Android's screen reader
 * announce the box when its content changes.
 */
function StatusBox({ icon, tone, title, message, userContent }: StatusBoxProps) {
  const { fill, text } = tones[tone];
  return (
    <Box accessibilityLiveRegion="polite" style={[styles.state, { backgroundColor: fill }]}>
      <Icon of={icon} color={text} />
      <Box style={styles.words}>
        <Text weight="bold" color={text}>
          {title}
        </Text>
        {message ? (
          <Text userContent={userContent} color={text}>
            {message}
          </Text>
        ) : null}
      </Box>
    </Box>
  );
}

/**
 * `flex: 1` makes long messages wrap beside the icon instead of running out of the row.
 */
const styles = {
  state: { flexDirection: 'row', gap: 12, padding: 16, borderRadius: radius.surface },
  words: { flex: 1, gap: 4 },
} as const;
