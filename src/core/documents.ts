import type { Reader } from '@/lib/read';
import { randomPart } from '@/lib/randomPart';

import { ApiError } from './api';
import { get, send } from './requests';
import { readSpecialists } from './wire/specialists';
import { readStudio } from './wire/studio';

/** A document that lives on the server: an action goes there, the whole new document comes back. */
export interface ActionClient<Document> {
  load(): Promise<Document>;
  act(action: string, fields?: object): Promise<Document>;
}

export function actionClient<Document>(
  path: string,
  read: Reader<Document>,
): ActionClient<Document> {
  /**
   * Writes that no reply came for: they may have arrived, so a repeat must carry the same id. Once
   * the server has answered anything, people see where they stand, and a repeat is a new wish.
   */
  const unanswered = new Map<string, string>();

  async function ask(request: Promise<unknown>): Promise<Document> {
    try {
      const document = await request;
      unanswered.clear();
      return read(document);
    } catch (failure) {
      if (!isLost(failure)) unanswered.clear();
      throw failure;
    }
  }

  return {
    load: () => ask(get(path)),
    async act(action, fields = {}) {
      const write = JSON.stringify({ ...fields, action });
      const requestId = unanswered.get(write) ?? newRequestId();
      try {
        return await ask(send('POST', path, { ...fields, action, requestId }));
      } catch (failure) {
        if (isLost(failure)) unanswered.set(write, requestId);
        throw failure;
      }
    },
  };
}

const studio = actionClient('/api/m/studio', readStudio);
const specialists = actionClient('/api/m/specialists', readSpecialists);

export const { load: loadStudio, act: saveStudio } = studio;
export const { load: loadSpecialists, act: saveSpecialists } = specialists;

const isLost = (failure: unknown) => failure instanceof ApiError && failure.status === 0;

const newRequestId = () => `${Date.now()}-${randomPart()}-${randomPart()}`;
