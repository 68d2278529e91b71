/*
 * Puts together a meeting proposal from a kind of place, its name, a time slot and an optional
 * note, and sends it with Cl.sendExtra. A slot is not yet a time: slotTime turns it into a date,
 * for the display to disable past slots and once more when sending. After a successful send the
 * name and the note are emptied, while place and slot stay as chosen.
 */
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import { useState } from 'react';

import { Cl } from '@/core/listingApi';
import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { useAction } from '@/kit/data/useAction';
import { useNow } from '@/kit/data/useNow';
import { Field } from '@/kit/forms/Field';
import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { MEETING_TIPS } from '@/support/safetyTips';

import { MEETING_PLACES } from '../meetingPlaces';
import { MEETING_SLOTS, slotTime } from './meetingSlots';
import { PanelShell } from './PanelShell';

interface MeetingPanelProps {
  convId: number;
  newestMessageId: number;
  onSent: () => void;
  onClose: () => void;
}

export function MeetingPanel({ convId, newestMessageId, onSent, onClose }: MeetingPanelProps) {
  // Holds a key from MEETING_PLACES, which is also what gets sent; the label is for display only.
  const [place, setPlace] = useState<string>('metro');
  const [name, setName] = useState('');
  // An index into MEETING_SLOTS, so changing the order of that list also changes which slot is
  // chosen at the start.
  const [slot, setSlot] = useState(1);
  const [note, setNote] = useState('');
  const { busy, run } = useAction({ alerts: true });
  // Renewed every minute, so that slots become disabled while the panel stays open.
  const now = useNow(60_000);

  async function send() {
    // The time is worked out from the current clock, because now can be up to a minute old. It is
    // sent in UTC, as toISOString writes it.
    await Cl.sendExtra(
      convId,
      {
        kind: 'meeting',
        place,
        name: name.trim(),
        at: slotTime(MEETING_SLOTS[slot]!, Date.now()).toISOString(),
        note: note.trim() || undefined,
      },
      newestMessageId,
    );
    setName('');
    setNote('');
    onSent();
  }

  // The name is measured as it will be sent, without spaces at its ends. A slot that falls exactly
  // on the current moment already counts as past.
  return (
    <PanelShell
      title="اقترح مكان لقاء آمن"
      busy={busy}
      onClose={onClose}
      footer={
        <Button
          title="إرسال الاقتراح"
          busy={busy}
          disabled={name.trim().length < 3}
          onPress={() => void run(send)}
        />
      }
    >
      <Box style={styles.tip}>
        <Icon of={ShieldCheck} size={18} color={colors.ok} />
        <Text size={13} color={colors.ok} style={styles.fill}>
          {MEETING_TIPS[0]}
        </Text>
      </Box>
      <Choices
        oneLine
        value={place}
        items={MEETING_PLACES.map(({ key, label }) => ({ value: key, label }))}
        onChange={setPlace}
      />
      <Field
        label="اسم المكان"
        placeholder="مثال: محطة مترو الدقي — البوابة الرئيسية"
        value={name}
        onChangeText={setName}
        maxLength={120}
      />
      <Choices
        oneLine
        value={slot}
        items={MEETING_SLOTS.map((meetingSlot, index) => ({
          value: index,
          label: meetingSlot.label,
          disabled: slotTime(meetingSlot, now).getTime() <= now,
        }))}
        onChange={setSlot}
      />
      <Field label="ملاحظة (اختيارية)" value={note} onChangeText={setNote} maxLength={200} />
    </PanelShell>
  );
}

const styles = {
  tip: { flexDirection: 'row', gap: 8 },
  fill: { flex: 1 },
} as const;
