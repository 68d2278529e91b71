import { act, fireEvent, screen } from '@testing-library/react-native';

import { alerts } from '@/testing/device';
import { showScreen, wait } from '@/testing/showScreen';

import { FeedApi } from '../feed';
import type { SearchQuery } from '../query';
import { FilterSheet } from './FilterSheet';

const handlers = { onClose: jest.fn(), onApply: jest.fn(), onAlert: jest.fn() };
const counts: ((total: number) => void)[] = [];

beforeEach(() => {
  jest.clearAllMocks();
  counts.length = 0;
  jest.spyOn(FeedApi, 'count').mockImplementation(() => new Promise((done) => counts.push(done)));
});

const sheet = (value: SearchQuery, visible = true) => (
  <FilterSheet visible={visible} value={() => value} {...handlers} />
);
const press = (label: string) => fireEvent.press(screen.getByRole('button', { name: label }));
const reply = (at: number, total: number) => act(async () => counts[at]?.(total));

/** Waits until the sheet shows its content, and until it has asked for the number of results. */
async function settle() {
  await wait(50);
  await wait(400);
}

async function open(value: SearchQuery) {
  const view = await showScreen(sheet(value));
  await settle();
  return view;
}

test('the button counts the newest filters only', async () => {
  await open({ cat: 'cars' });
  press('مجاني');
  await wait(400);
  expect(counts).toHaveLength(2);
  await reply(1, 1234);
  await reply(0, 5);
  press('عرض 1,234 نتيجة');
  expect(handlers.onApply).toHaveBeenCalledWith({ cat: 'cars', free: 1 });

  press('مزادات');
  screen.getByRole('button', { name: 'عرض النتائج' });
});

test('a search that finds nothing can wait for something', async () => {
  const { update } = await open({ q: 'كاميرا' });
  await reply(0, 0);
  press('لا نتائج — نبّهني عند التوفر');
  expect(handlers.onAlert).toHaveBeenCalledWith({ q: 'كاميرا' });

  await update(sheet({}, false));
  await wait(400);
  await update(sheet({}));
  await settle();
  await reply(1, 0);
  press('عرض 0 نتيجة');
  expect(handlers.onApply).toHaveBeenCalledWith({});
});

test('what was not asked for is forgotten', async () => {
  const { update } = await open({ cat: 'cars' });
  press('مجاني');
  await update(sheet({ cat: 'cars' }, false));
  await wait(400);
  await update(sheet({ cat: 'cars' }));
  await settle();
  press('عرض النتائج');
  expect(handlers.onApply).toHaveBeenCalledWith({ cat: 'cars' });
});

test('clearing leaves the words and the place', async () => {
  const where: SearchQuery = { country: 'EG', q: 'كاميرا', areas: '11|g2', src: 'city' };
  await open({ ...where, min: 5, photos: 1, sort: 'popular' });
  press('مسح الكل');
  press('عرض النتائج');
  expect(handlers.onApply).toHaveBeenCalledWith(where);
});

test('filters that exclude each other are not searched for', async () => {
  await open({ min: 500, max: 100 });
  press('عرض النتائج');
  expect(handlers.onApply).not.toHaveBeenCalled();
  expect(alerts.map(({ text }) => text)).toEqual(['الحد الأدنى للسعر أكبر من الحد الأعلى.']);
});

test('a city can be typed whose name begins as that of a listed one', async () => {
  await open({ country: 'SA' });
  const field = () => screen.getByLabelText('أو اكتب اسم المدينة أو المنطقة');
  for (const text of ['جدة', 'جدة القديمة']) {
    fireEvent.changeText(field(), text);
    expect(field().props.value).toBe(text);
  }
});

test('words that were typed stay with what is chosen after them', async () => {
  await open({});
  fireEvent.changeText(screen.getByLabelText('الحي أو المنطقة'), 'المعادي');
  press('داخل مصر');
  press('عرض النتائج');
  expect(handlers.onApply).toHaveBeenCalledWith({ district: 'المعادي', place: 'local' });
});

test('a panel opened again while it still goes away takes choices', async () => {
  const { update } = await open({});
  await update(sheet({}, false));
  await update(sheet({}));
  await settle();
  press('داخل مصر');
  press('مجاني');
  press('عرض النتائج');
  expect(handlers.onApply).toHaveBeenCalledWith({ place: 'local', free: 1 });
});
