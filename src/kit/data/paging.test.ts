/*
 * Checks the order and effect of a list's loads, without a server or a component. The `load`
 * function given to `createPaging` only stores its arguments and the means to settle its promise,
 * so a test decides when and in which order the replies come. Requests are addressed by index, in
 * the order they were sent. Loads are started without awaiting them, since their promises stay
 * open until the test replies.
 */
import { createPaging, type PagedResult } from './paging';

interface Item {
  id: number;
}
type Page = PagedResult<Item>;

/**
 * The anchor contains the page number, which shows whose anchor the next request carries.
 */
const page = (number: number, ids: number[], hasMore = true): Page => ({
  items: ids.map((id) => ({ id })),
  page: number,
  hasMore,
  anchor: `a${number}`,
});

/** A list whose requests the test answers, in any order. */
function open(options: { endless?: boolean } = {}) {
  const requests: {
    args: unknown[];
    reply: (page: Page) => Promise<void>;
    fail: (error: unknown) => Promise<void>;
  }[] = [];
  // The timer fires after the waiting promise callbacks, so the store is up to date once a reply
  // or a failure has been awaited.
  const settled = () => new Promise<void>((resolve) => setTimeout(resolve));
  const onFirst = jest.fn();
  const paging = createPaging<Item, Page>({
    ...options,
    onFirst,
    load: (...args) =>
      new Promise((resolve, reject) => {
        requests.push({
          args,
          reply: (answer) => (resolve(answer), settled()),
          fail: (error) => (reject(error), settled()),
        });
      }),
  });
  const state = paging.store.getState;
  const ids = () => state().items.map(({ id }) => id);
  // `list` is a snapshot: its functions go on working, but its items don't change. Current values
  // come from `state` and `ids`.
  return { list: state(), stop: paging.stop, requests, onFirst, ids, state };
}

test('`reload` ignores the reply of a page that was still loading', async () => {
  const { list, requests, ids, onFirst } = open();
  void list.refresh();
  await requests[0]!.reply(page(1, [1, 2]));
  void list.next();
  // Ignored because the first `next` is still running, so only one request for page 2 goes out.
  void list.next();
  expect(requests.map(({ args }) => args)).toEqual([
    [1, undefined, undefined],
    [2, 'a1', undefined],
  ]);
  void list.reload();
  // The newer reply comes first, and the late page 2 must not be appended to it.
  await requests[2]!.reply(page(1, [9]));
  await requests[1]!.reply(page(2, [3]));
  expect(ids()).toEqual([9]);
  expect(onFirst).toHaveBeenCalledTimes(2);
});

test('`refresh` keeps the old items until the first page has loaded', async () => {
  const { list, requests, ids, state } = open();
  void list.refresh();
  // A refresh without items counts as a reload, hence `loading` and not `refreshing`.
  expect(state()).toMatchObject({ loading: true, refreshing: false });
  await requests[0]!.reply(page(1, [1]));
  void list.refresh();
  expect(state()).toMatchObject({ loading: false, refreshing: true });
  expect(ids()).toEqual([1]);
  await requests[1]!.reply(page(1, [2]));
  expect(ids()).toEqual([2]);
});

test('`next` skips no item that moved to an earlier page because others were removed', async () => {
  const { list, requests, ids } = open();
  void list.refresh();
  await requests[0]!.reply(page(1, [1, 2]));
  void list.next();
  await requests[1]!.reply(page(2, [3, 4]));
  // Three of four items remain, so the page drops from 2 to floor(2 * 3 / 4) = 1. The following
  // `next` asks for page 2 again and finds item 5; item 4 comes a second time and isn't added
  // twice.
  list.setItems((items) => items.filter(({ id }) => id !== 2));
  void list.next();
  await requests[2]!.reply(page(2, [4, 5]));
  void list.next();
  expect(ids()).toEqual([1, 3, 4, 5]);
  expect(requests.map(({ args }) => args[0])).toEqual([1, 2, 2, 3]);
});

test('`retry` repeats the load that failed', async () => {
  const { list, requests, ids, state } = open();
  void list.refresh();
  await requests[0]!.reply(page(1, [1]));
  void list.next();
  await requests[1]!.fail(new Error('لا اتصال'));
  expect(state()).toMatchObject({ error: 'لا اتصال', loadingMore: false, hasMore: true });
  void list.retry();
  await requests[2]!.reply(page(2, [2]));
  expect(state().error).toBe('');

  void list.refresh();
  // The text of a TypeError is replaced by the general message, unlike that of the plain Error
  // above.
  await requests[3]!.fail(new TypeError('undefined is not iterable'));
  expect(state().error).toBe('تعذر تحميل النتائج.');
  expect(ids()).toEqual([1, 2]);
  // Refused, because after a failed refresh there is no first page to go on from. `retry` then
  // asks for page 1.
  void list.next();
  expect(requests).toHaveLength(4);
  void list.retry();
  expect(requests[4]!.args[0]).toBe(1);
});

test('a reply without items shows an error message', async () => {
  const { list, requests, state } = open();
  void list.refresh();
  // The reply is handled in the same `try` as the request, so a malformed one ends as a failed
  // load and `loading` is cleared.
  await requests[0]!.reply({ page: 1, hasMore: false } as Page);
  expect(state()).toMatchObject({ error: 'تعذر تحميل النتائج.', loading: false });
});

test('a page without new items is followed by three more, and then only on request', async () => {
  const { list, requests, state } = open();
  void list.refresh();
  await requests[0]!.reply(page(1, [1]));
  void list.next();
  // Each reply without new items triggers the next request.
  for (let index = 1; index < requests.length; index++)
    await requests[index]!.reply(page(index + 1, [1]));
  // Page 1, the dry page 2 and three automatic ones. Page 5 is the fourth dry page in a row, which
  // exceeds the limit of three.
  expect(requests).toHaveLength(5);
  expect(state()).toMatchObject({ stuck: true, loadingMore: false });
  void list.next();
  await requests[5]!.reply(page(6, [2]));
  expect(state()).toMatchObject({ stuck: false, hasMore: true });
});

test('an endless list starts over after the last page, until a repeat returns nothing', async () => {
  const { list, requests, state } = open({ endless: true });
  void list.refresh();
  await requests[0]!.reply(page(1, [1], false));
  void list.next();
  // The last page starts cycle 1 at page 1 again, still with the anchor of the previous reply.
  expect(requests[1]!.args).toEqual([1, 'a1', 1]);
  await requests[1]!.reply(page(1, [1], false));
  expect(state().items).toEqual([{ id: 1 }, { id: 1, _cycle: 1 }]);
  void list.next();
  // An empty reply during a repeat leaves nothing to go on with, so the list ends.
  await requests[2]!.reply(page(1, [], false));
  expect(state().hasMore).toBe(false);
});

test('an endless list without items ends at once', async () => {
  const { list, requests, state } = open({ endless: true });
  void list.refresh();
  await requests[0]!.reply(page(1, [], false));
  expect(state().hasMore).toBe(false);
});

test('a reply that arrives after stop is ignored', async () => {
  const { list, stop, requests, ids } = open();
  void list.refresh();
  // Stopping doesn't cancel the request. Its reply is dropped because its run is no longer the
  // current one.
  stop();
  await requests[0]!.reply(page(1, [1]));
  expect(ids()).toEqual([]);
});
