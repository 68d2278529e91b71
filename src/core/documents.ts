import { randomPart } from '@/lib/randomPart';

import { ApiError } from './api';
import { get, send } from './requests';
import type { SpecialistsState } from './wire/specialists';

/** A document that lives on the server: an action goes there, the whole new document comes back. */
export interface ActionClient<Document> {
  load(): Promise<Document>;
  act(action: string, fields?: object): Promise<Document>;
}

export function actionClient<Document = unknown>(path: string): ActionClient<Document> {
  /** Writes that no reply came for: they may have arrived, so a repeat must carry the same id. */
  const unanswered = new Map<string, string>();

  return {
    load: () => get<Document>(path),
    async act(action, fields = {}) {
      const write = JSON.stringify({ ...fields, action });
      const requestId = unanswered.get(write) ?? newRequestId();
      try {
        const document = await send<Document>('POST', path, { ...fields, action, requestId });
        unanswered.delete(write);
        return document;
      } catch (failure) {
        if (failure instanceof ApiError && failure.status === 0) unanswered.set(write, requestId);
        else unanswered.delete(write);
        throw failure;
      }
    },
  };
}

const studio = actionClient('/api/m/studio');
const specialists = actionClient<SpecialistsState>('/api/m/specialists');

export const { load: loadStudio, act: saveStudio } = studio;
export const { load: loadSpecialists, act: saveSpecialists } = specialists;

const newRequestId = () => `${Date.now()}-${randomPart()}-${randomPart()}`;
