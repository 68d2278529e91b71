import { anything, type Reader } from '@/lib/read';
import { randomPart } from '@/lib/randomPart';

import { ApiError } from './api';
import { get, send } from './requests';
import { readSpecialists } from './wire/specialists';

/** A document that lives on the server: an action goes there, the whole new document comes back. */
export interface ActionClient<Document> {
  load(): Promise<Document>;
  act(action: string, fields?: object): Promise<Document>;
}

export function actionClient<Document>(
  path: string,
  read: Reader<Document>,
): ActionClient<Document> {
  /** Writes that no reply came for: they may have arrived, so a repeat must carry the same id. */
  const unanswered = new Map<string, string>();

  return {
    load: () => get(path).then(read),
    async act(action, fields = {}) {
      const write = JSON.stringify({ ...fields, action });
      const requestId = unanswered.get(write) ?? newRequestId();
      try {
        const document = await send('POST', path, { ...fields, action, requestId });
        unanswered.delete(write);
        return read(document);
      } catch (failure) {
        if (failure instanceof ApiError && failure.status === 0) unanswered.set(write, requestId);
        else unanswered.delete(write);
        throw failure;
      }
    },
  };
}

const studio = actionClient('/api/m/studio', anything);
const specialists = actionClient('/api/m/specialists', readSpecialists);

export const { load: loadStudio, act: saveStudio } = studio;
export const { load: loadSpecialists, act: saveSpecialists } = specialists;

const newRequestId = () => `${Date.now()}-${randomPart()}-${randomPart()}`;
