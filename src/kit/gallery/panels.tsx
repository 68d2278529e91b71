/*
 * Shows an intro card, a menu section, and buttons that open sheets, a confirmation and an error
 * notice. The two sheets are controlled by one state value, while the confirmation and the notice
 * are plain function calls that need no state here. The row and item lists are built once, when
 * the module loads, with handlers that do nothing.
 */
import Camera from 'lucide-react-native/icons/camera';
import FileText from 'lucide-react-native/icons/file-text';
import Flag from 'lucide-react-native/icons/flag';
import ImageIcon from 'lucide-react-native/icons/image';
import MapPin from 'lucide-react-native/icons/map-pin';
import Package from 'lucide-react-native/icons/package';
import Pin from 'lucide-react-native/icons/pin';
import Trash from 'lucide-react-native/icons/trash-2';
import Wallet from 'lucide-react-native/icons/wallet';
import { useState } from 'react';

import { IntroCard } from '../content/IntroCard';
import { Button } from '../controls/Button';
import { MenuSection, type MenuItem } from '../controls/menu';
import { notifyError } from '../data/errors';
import { confirm } from '../frames/Alert';
import { AttachSheet, MenuSheet, type SheetItem } from '../frames/ItemSheets';
import { ServicesMark } from '../look/marks';
import { colors } from '../look/theme';

export function PanelExamples() {
  // Names the open sheet, so opening one rules out the other; null closes both.
  const [open, setOpen] = useState<'menu' | 'attach' | null>(null);
  const close = () => setOpen(null);
  // The answer to `confirm` is dropped with `void`: the question can be tried, but nothing is
  // deleted whichever button is pressed. `notifyError` gets null, which shows the notice without a
  // real error at hand.
  return (
    <>
      <IntroCard icon={Wallet} tone="amber" title="المحفظة" text="لا يمكن التراجع بعد الحذف." />
      <MenuSection title="حسابي" items={ROWS} />
      <Button title="قائمة إجراءات" outline onPress={() => setOpen('menu')} />
      <Button title="قائمة مرفقات" outline onPress={() => setOpen('attach')} />
      <Button
        title="سؤال قبل الحذف"
        outline
        onPress={() =>
          void confirm('حذف الإعلان؟', 'لا يمكن التراجع بعد الحذف.', {
            action: 'حذف',
            danger: true,
          })
        }
      />
      <Button title="تنبيه بخطأ" outline onPress={() => notifyError(null)} />
      <MenuSheet visible={open === 'menu'} onClose={close} title="المحادثة" items={ACTIONS} />
      <AttachSheet visible={open === 'attach'} onClose={close} items={ATTACHMENTS} />
    </>
  );
}

/**
 * Must stay above `ROWS`: that array reads it while the module loads, and a `const` can't be read
 * before its own line has run. The components above are free of this, as they run later.
 */
const doNothing = () => undefined;

/**
 * The rows vary what is optional: the first has no tone, two have no count, and 1234 shows how a
 * count of four digits fits.
 */
const ROWS: MenuItem[] = [
  { title: 'طلباتي', Icon: Package, path: 'orders', count: 1234, onPress: doNothing },
  { title: 'المحفظة', Icon: Wallet, path: 'wallet', tone: 'mint', onPress: doNothing },
  { title: 'عناويني', Icon: MapPin, path: 'places', tone: 'amber', onPress: doNothing },
  {
    title: 'الخدمات',
    Icon: ServicesMark,
    path: 'services',
    tone: 'red',
    count: 3,
    onPress: doNothing,
  },
];

/**
 * All three use the ink colour; the delete entry is set apart by `danger`.
 */
const ACTIONS: SheetItem[] = [
  { key: 'pin', label: 'تثبيت', icon: Pin, color: colors.ink },
  { key: 'report', label: 'إبلاغ', icon: Flag, color: colors.ink },
  { key: 'delete', label: 'حذف', icon: Trash, color: colors.ink, danger: true },
];

const ATTACHMENTS: SheetItem[] = [
  { key: 'photo', label: 'الصور', icon: ImageIcon, color: '#2E9C88' },
  { key: 'camera', label: 'الكاميرا', icon: Camera, color: '#36506B' },
  { key: 'file', label: 'ملف', icon: FileText, color: '#A0742A' },
  { key: 'place', label: 'الموقع', icon: MapPin, color: '#C9545B' },
  { key: 'wallet', label: 'المحفظة', icon: Wallet, color: '#7A5CC0' },
];
