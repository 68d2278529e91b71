import { ApiError } from './api';
import { retryWaiting } from './connection';
import { setBlocked } from './contact';
import { isStillShown } from './listingNews';
import { Api } from './marketApi';

test('the listings of a blocked seller are hidden, even if they have to be requested twice', async () => {
  jest.spyOn(Api, 'block').mockResolvedValue({ blocked: true });
  const idRequests = jest
    .spyOn(Api, 'listingIdsOf')
    .mockRejectedValueOnce(new ApiError('offline', 0))
    .mockResolvedValue({ items: [{ id: 7 }], pages: 1 });
  await setBlocked(4, true);
  expect(isStillShown({ id: 7 })).toBe(true);
  retryWaiting();
  await new Promise(setImmediate);
  expect(isStillShown({ id: 7 })).toBe(false);
  expect(idRequests).toHaveBeenCalledTimes(2);
});
