/*
 * Tests purchase totals and the reading of saved plans directly, and saving and account changes
 * through the screen. The screen tests work on simulated files: `fileTexts` shows what was stored,
 * and `broken` makes a file operation fail.
 */
import { screen } from '@testing-library/react-native';

import { broken, fileTexts } from '@/testing/device';
import { press, showScreen, write } from '@/testing/showScreen';

import { inspectionLists } from './lists';
import { readPlan } from './plan';
import { blankOption, purchaseTotal, type PurchaseOption } from './purchase';
import { ServicePlanningScreen } from './ServicePlanningScreen';

/**
 * In the order of the list, which the test of invalid parts relies on.
 */
const [first, second] = inspectionLists.cars.items;
/**
 * A guest's file, as it is in the folder itself and not in an account's subfolder.
 */
const INSPECTION_FILE = 'file:///documents/tavrio-planning-v1/inspection.json';

// Most rows give just the relevant costs, and the rest are blank. 100 + 20.5 − 10 is 110.5. The
// sum of 0.1 and 0.2 must be exactly 0.3, which plain floating-point addition would miss. One
// billion is the highest price accepted here, and one more gives null.
test.each<[Partial<PurchaseOption>, number | null]>([
  [{ price: '100', delivery: '20.5', discount: '10' }, 110.5],
  [{ price: '0.1', delivery: '0.2' }, 0.3],
  [{ price: '1000000000' }, 1_000_000_000],
  [{ price: '1000000001' }, null],
  [{ delivery: '20' }, null],
  [{ price: '100', discount: '150' }, null],
  [{ price: '100', repairs: '-5' }, null],
  [{ price: '1,000', delivery: '1,250.500' }, 2250.5],
  // Refused, because it could mean a thousand or one.
  [{ price: '1.000' }, null],
  [{ price: '0x10' }, null],
])('purchaseTotal of %j is %p', (option, total) =>
  expect(purchaseTotal({ ...blankOption(), ...option })).toBe(total),
);

// Ticks come back in list order, without the duplicate and the unknown text. An empty list for a
// known kind stays, but the unknown "boats" goes. The number 12 isn't text, so `boxes` becomes
// blank, and a single option is replaced by the blank ones.
test('a saved plan is read without its invalid parts', () => {
  const blank = readPlan(null);
  expect(blank).toMatchObject({ category: 'cars', checked: {}, tasks: [], note: '' });
  expect(readPlan([1])).toEqual(blank);
  expect(
    readPlan({
      category: 'constructor',
      checked: { cars: [second, 'غريب', first, first], devices: [], boats: ['x'] },
      note: 'س'.repeat(4000),
      moving: { from: 'المعادي', boxes: 12 },
      options: [blankOption('واحد')],
    }),
  ).toEqual({
    ...blank,
    checked: { cars: [first, second], devices: [] },
    note: 'س'.repeat(3000),
    moving: { ...blank.moving, from: 'المعادي' },
  });
});

test('a plan is saved on the phone, and a failed save loses neither the changes nor the saved plan', async () => {
  await showScreen(<ServicePlanningScreen />, { params: { tool: 'inspection' } });
  await press(first);
  await press('حفظ قائمة المعاينة');
  screen.getByText('حُفظت خطتك على هذا الجهاز.');
  const savedText = fileTexts.get(INSPECTION_FILE);
  expect(JSON.parse(savedText!)).toMatchObject({ checked: { cars: [first] } });

  await press(second);
  // The message must go after a new change, as it no longer holds for what is on the screen.
  expect(screen.queryByText('حُفظت خطتك على هذا الجهاز.')).toBeNull();
  // Fails the write of the temporary file, so the move that would replace the saved plan isn't
  // reached.
  broken.add('files.writeText');
  await press('حفظ قائمة المعاينة');
  broken.clear();
  screen.getByText('تعذّر حفظ الخطة. حاول مرة أخرى.');
  // Both ticks are still there, though just the first was saved.
  screen.getByText('2 من 5 خطوات مكتملة');
  expect(fileTexts.get(INSPECTION_FILE)).toBe(savedText);
});

const pickupArea = () => screen.getByLabelText('منطقة الاستلام').props.value;
const MOVING_FILE = 'file:///documents/tavrio-planning-v1/moving.json';

// The first opening as a guest writes the `settled` marker, so the guest's plan saved afterwards
// isn't moved to an account. Each account reads it until it has a file of its own.
test('an account starts with the guest’s plan, and saves its own without changing that', async () => {
  const { signIn } = await showScreen(<ServicePlanningScreen />, { params: { tool: 'moving' } });
  async function savePickupArea(from: string) {
    write('منطقة الاستلام', from);
    await press('حفظ خطة النقل');
  }
  await savePickupArea('المعادي');
  await signIn('buyer');
  expect(pickupArea()).toBe('المعادي');
  await savePickupArea('الدقي');
  await signIn('seller');
  // The seller has no file yet and sees the guest's entry, not the buyer's.
  expect(pickupArea()).toBe('المعادي');
  await savePickupArea('شبرا');
  await signIn('buyer');
  expect(pickupArea()).toBe('الدقي');
  expect(JSON.parse(fileTexts.get(MOVING_FILE)!)).toMatchObject({ moving: { from: 'المعادي' } });
});

test('a plan of an older version belongs to the first account that opens it', async () => {
  const { signIn } = await showScreen(<ServicePlanningScreen />, {
    as: 'buyer',
    params: { tool: 'moving' },
    // Puts the plan in place before the screen opens, without a marker, as an older version would
    // have left it.
    prepare: () => void fileTexts.set(MOVING_FILE, JSON.stringify({ moving: { from: 'الدقي' } })),
  });
  expect(pickupArea()).toBe('الدقي');
  await signIn('seller');
  // The file has moved to the buyer's folder, so the seller finds neither an own plan nor a
  // guest's.
  expect(pickupArea()).toBe('');
  await signIn('buyer');
  expect(pickupArea()).toBe('الدقي');
});

// Objects inherit a property named "constructor", so a lookup that included inherited names would
// accept it as a tool.
test.each([[undefined], ['constructor']])(
  'the planning screen refuses the unknown tool %p',
  async (tool) => {
    await showScreen(<ServicePlanningScreen />, { params: tool ? { tool } : {} });
    screen.getByText('الأداة غير موجودة. ارجع إلى دليل الخدمات.');
  },
);
