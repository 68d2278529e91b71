/*
 * Brings together the privacy settings: who sees the contact number, an export of the user's own
 * data, and the active sessions. Each section loads or acts by itself and shows its own error
 * inside its card, so a failure in one doesn't replace the others.
 */
import Download from 'lucide-react-native/icons/download';
import Eye from 'lucide-react-native/icons/eye';

import { Comms } from '@/core/accountApi';
import { shareFile } from '@/core/privateFiles';
import { readContactPolicy, type ContactPolicy } from '@/core/wire/security';
import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { RevealInOrder } from '@/kit/data/RevealInOrder';
import { Feedback, Loaded } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { useResource } from '@/kit/data/useResource';
import { MemberScreen } from '@/kit/frames/MemberScreen';

import { SecurityCard } from '../security/SecurityCard';
import { Sessions } from './Sessions';

export function PrivacyScreen() {
  return (
    <MemberScreen title="الخصوصية والجلسات">
      <RevealInOrder>
        <ContactNumber />
        <OwnData />
        <Sessions />
      </RevealInOrder>
    </MemberScreen>
  );
}

function ContactNumber() {
  const policy = useResource(() => Comms.contactPolicy().then(readContactPolicy));
  const { inTurn, error } = useAction();

  // Nothing is marked before the server has agreed.
  const choose = (next: ContactPolicy) =>
    void inTurn(async () => {
      // A rejected request skips the next line, so the old choice stays marked and the error
      // appears under the choices.
      await Comms.setContactPolicy(next);
      // Updates the loaded policy in the shape the reader returns, which saves another request.
      policy.setData({ policy: next });
    });

  return (
    <SecurityCard
      title="ظهور رقم التواصل"
      Icon={Eye}
      note="يسري على رقم الإعلان ورقم الحساب وواتساب في تفاصيل إعلاناتك. النصوص التي تكتب فيها رقمك يدويًا تبقى ظاهرة."
    >
      <Loaded of={policy}>
        {(data) => (
          <Choices
            label="من يرى رقم التواصل؟"
            items={POLICIES}
            value={data.policy}
            onChange={choose}
          />
        )}
      </Loaded>
      <Feedback error={error} />
    </SecurityCard>
  );
}

/**
 * Has its own action state, so the button's busy mark and error belong to the export alone.
 */
function OwnData() {
  const { run, busy, error } = useAction();

  function exportData() {
    // The promise is passed on without waiting for it, so `shareFile` receives the text while it
    // is still loading. A failed download surfaces through the promise returned to `run`. The JSON
    // is indented by two spaces to be readable.
    const text = Comms.ownData().then((data) => JSON.stringify(data, null, 2));
    return shareFile(`tavrio-export-${Date.now()}.json`, text, 'application/json');
  }

  return (
    <SecurityCard
      title="نسخة من بياناتي"
      Icon={Download}
      note="تشمل النسخة بيانات حسابك ومساهماتك وطلباتك الخاصة. اختر وجهة المشاركة بنفسك."
    >
      <Button
        outline
        title="تجهيز ومشاركة نسخة JSON"
        busy={busy}
        onPress={() => void run(exportData)}
      />
      <Feedback error={error} />
    </SecurityCard>
  );
}

/**
 * The values are sent to the server as they stand, while the labels are only for display.
 */
const POLICIES: { value: ContactPolicy; label: string }[] = [
  { value: 'public', label: 'كل الزوار' },
  { value: 'members', label: 'الحسابات المسجلة فقط' },
  { value: 'hidden', label: 'مخفي — المراسلة داخل التطبيق فقط' },
];
