/*
 * Drives FilterSheet with a replaced FeedApi.count whose promises stay open until a test answers
 * them, so that replies can come late or out of order. After settle has waited for the count
 * request, reply answers a request by its place in the order of calls. The tests press buttons by
 * name, which also proves the title of the results button, and read the outcome from the shared
 * handlers.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { alerts } from '@/testing/device';
import { showScreen, wait } from '@/testing/showScreen';

import { FeedApi } from '../feed';
import type { SearchQuery } from '../query';
import { FilterSheet } from './FilterSheet';

const handlers = { onClose: jest.fn(), onApply: jest.fn(), onAlert: jest.fn() };
/**
 * Resolvers in the order of the calls: index 0 belongs to the first request of the running test.
 */
const pendingCounts: ((total: number) => void)[] = [];

beforeEach(() => {
  jest.clearAllMocks();
  pendingCounts.length = 0;
  jest
    .spyOn(FeedApi, 'count')
    .mockImplementation(() => new Promise((resolve) => pendingCounts.push(resolve)));
});

const sheet = (value: SearchQuery, visible = true) => (
  <FilterSheet visible={visible} value={() => value} {...handlers} />
);
const press = (label: string) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name: label })));
const reply = (index: number, total: number) => act(async () => pendingCounts[index]?.(total));

/** Waits until the sheet shows its content, and until it has asked for the number of results. */
async function settle() {
  await wait(50);
  // Longer than the 300 ms that useLiveCount waits before it sends a request.
  await wait(400);
}

async function open(value: SearchQuery) {
  const view = await showScreen(sheet(value));
  await settle();
  return view;
}

test('the button shows the number of results for the newest filters only', async () => {
  await open({ cat: 'cars' });
  await press('مجاني');
  await wait(400);
  expect(pendingCounts).toHaveLength(2);
  // The newer request is answered first. The late 5 belongs to the earlier filters and must not
  // replace 1,234.
  await reply(1, 1234);
  await reply(0, 5);
  await press('عرض 1,234 نتيجة');
  expect(handlers.onApply).toHaveBeenCalledWith({ cat: 'cars', free: 1 });

  // The changed filters have no count yet, so the button goes back to its title without a number.
  await press('مزادات');
  screen.getByRole('button', { name: 'عرض النتائج' });
});

test('the button offers an alert if a search finds nothing', async () => {
  const { update } = await open({ q: 'كاميرا' });
  await reply(0, 0);
  await press('لا نتائج — نبّهني عند التوفر');
  expect(handlers.onAlert).toHaveBeenCalledWith({ q: 'كاميرا' });

  // An empty search isn't active, so even a count of 0 leaves the normal button, which calls
  // onApply.
  await update(sheet({}, false));
  await wait(400);
  await update(sheet({}));
  await settle();
  await reply(1, 0);
  await press('عرض 0 نتيجة');
  expect(handlers.onApply).toHaveBeenCalledWith({});
});

test('choices are dropped when the sheet closes without the button', async () => {
  const { update } = await open({ cat: 'cars' });
  await press('مجاني');
  // The closed sheet still holds the draft with the free filter. Only the change back to visible
  // makes a new store from the current search.
  await update(sheet({ cat: 'cars' }, false));
  await wait(400);
  await update(sheet({ cat: 'cars' }));
  await settle();
  await press('عرض النتائج');
  expect(handlers.onApply).toHaveBeenCalledWith({ cat: 'cars' });
});

test('clearing keeps the searched text and the location', async () => {
  const unfiltered: SearchQuery = { country: 'EG', q: 'كاميرا', areas: '11|g2', src: 'city' };
  await open({ ...unfiltered, min: 5, photos: 1, sort: 'popular' });
  await press('مسح الكل');
  await press('عرض النتائج');
  expect(handlers.onApply).toHaveBeenCalledWith(unfiltered);
});

test('a minimum price above the maximum shows an alert instead of results', async () => {
  await open({ min: 500, max: 100 });
  await press('عرض النتائج');
  expect(handlers.onApply).not.toHaveBeenCalled();
  expect(alerts.map(({ text }) => text)).toEqual(['الحد الأدنى للسعر أكبر من الحد الأعلى.']);
});

test('a city can be typed whose name begins with that of a listed city', async () => {
  await open({ country: 'SA' });
  const field = () => screen.getByLabelText('أو اكتب اسم المدينة أو المنطقة');
  for (const text of ['جدة', 'جدة القديمة']) {
    fireEvent.changeText(field(), text);
    expect(field().props.value).toBe(text);
  }
});

test('a typed district stays when another filter is chosen after it', async () => {
  await open({});
  fireEvent.changeText(screen.getByLabelText('الحي أو المنطقة'), 'المعادي');
  // This choice must build on the draft with the typed district, not on the query of an earlier
  // render.
  await press('داخل مصر');
  await press('عرض النتائج');
  expect(handlers.onApply).toHaveBeenCalledWith({ district: 'المعادي', place: 'local' });
});

test('a sheet that is reopened while it closes accepts choices', async () => {
  const { update } = await open({});
  await update(sheet({}, false));
  // There is no wait before this, so the sheet opens again while it is still closing. Both choices
  // below must reach the store made at this second opening.
  await update(sheet({}));
  await settle();
  await press('داخل مصر');
  await press('مجاني');
  await press('عرض النتائج');
  expect(handlers.onApply).toHaveBeenCalledWith({ place: 'local', free: 1 });
});
