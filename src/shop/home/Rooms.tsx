/*
 * Lists the saved rooms and adds new ones through a form that starts with common sizes. Saving and
 * deleting go through the shared `shopper`, which also holds the error that the page shows. The
 * form tracks its own changes, and these guard against leaving the page before they are saved.
 */
import type { ShopperProfile } from '@/core/wire/shopper';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { FormFields } from '@/kit/forms/FormFields';
import { useForm } from '@/kit/forms/useForm';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { asWritten, ltr } from '@/lib/ltr';

import type { Shopper } from '../useShopper';

interface RoomsProps {
  rooms: ShopperProfile['rooms'];
  shopper: Shopper;
}

/** The sizes of the shopper's rooms and doors, in centimetres. */
export function Rooms({ rooms, shopper }: RoomsProps) {
  const form = useForm(FIELDS, DEFAULT_SIZES);
  const { reset, submit } = form;
  // A form with untouched defaults doesn't count as changed. While saving, the shopper may leave
  // without being asked.
  useUnsaved(form.changed && !form.busy);
  const save = () =>
    submit(async ({ doorWidth, doorHeight, ...room }) => {
      // 0 means that the room has no door.
      const door = { doorWidth: doorWidth ?? 0, doorHeight: doorHeight ?? 0 };
      // The page already shows the error. Throwing tells the form that its changes are still unsaved.
      if (!(await shopper.act('room.save', { ...room, ...door }))) throw new Error();
      // Reached only after a successful save. It brings back the defaults for the next room and
      // clears the name, width and length.
      reset(DEFAULT_SIZES);
    });

  return (
    <Section title="مساحاتي (بالسنتيمتر)">
      <Text color={colors.ink2}>
        نقارن أبعاد الأثاث والأجهزة بباب الغرفة (مع إمكانية الإمالة) وبالمساحة المتاحة على صفحة كل
        منتج.
      </Text>
      {rooms.map((room) => (
        <Box key={room.id} style={ui.between}>
          <Box style={styles.words}>
            <Text userContent weight="bold">
              {room.name}
            </Text>
            <Text>{sizesOf(room)}</Text>
          </Box>
          <Button
            outline
            title="حذف"
            accessibilityLabel={`حذف ${asWritten(room.name)}`}
            busy={shopper.busyWith('room.delete', room.id)}
            onPress={() => void shopper.act('room.delete', { id: room.id })}
          />
        </Box>
      ))}
      {ROWS.map((keys) => (
        <Box key={keys[0]} style={styles.row}>
          {keys.map((key) => (
            <Box key={key} style={styles.field}>
              <FormFields form={form} only={[key]} />
            </Box>
          ))}
        </Box>
      ))}
      <Button title="حفظ المساحة" busy={form.busy} onPress={() => void save()} />
    </Section>
  );
}

/**
 * `doorWidth` and `doorHeight` aren't required, so they can be cleared for a space without a door.
 */
const FIELDS = [
  {
    key: 'name',
    label: 'اسم المساحة (مثل: غرفة المعيشة أو مكان الثلاجة)',
    required: true,
    maxLength: 60,
  },
  { key: 'width', label: 'العرض', kind: 'whole', required: true },
  { key: 'length', label: 'الطول/العمق', kind: 'whole', required: true },
  { key: 'height', label: 'الارتفاع', kind: 'whole', required: true },
  { key: 'doorWidth', label: 'عرض الباب', kind: 'whole' },
  { key: 'doorHeight', label: 'ارتفاع الباب', kind: 'whole' },
] as const;

/**
 * Lays out the fields side by side. A key from FIELDS that is missing here would never be shown,
 * and a required one would then block saving.
 */
const ROWS = [['name'], ['width', 'length', 'height'], ['doorWidth', 'doorHeight']] as const;

/**
 * Centimetres, like all sizes here. Width and length have no default, so they must be measured.
 */
const DEFAULT_SIZES = { height: 270, doorWidth: 80, doorHeight: 200 };

type Room = ShopperProfile['rooms'][number];

/**
 * Saved rooms use `door_width`, while the form sends `doorWidth`. `ltr` keeps the numbers in order
 * within the Arabic line, where 400×500×270 could otherwise appear as 270×500×400.
 */
const sizesOf = ({ width, length, height, door_width, door_height }: Room) =>
  `${ltr(`${width}×${length}×${height}`)} · باب ${ltr(`${door_width}×${door_height}`)}`;

const styles = {
  words: { flex: 1, gap: 2 },
  row: { flexDirection: 'row', gap: 10 },
  field: { flex: 1 },
} as const;
