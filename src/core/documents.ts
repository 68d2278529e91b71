import type { Reader } from '@/lib/read';

import { isOutcomeUnknown, keyedWrites } from './keyedWrites';
import { Api } from './marketApi';
import { get, send, sendOnce } from './requests';
import { readIntegrations, type IntegrationsState } from './wire/integrations';
import { readMarket, type MarketState } from './wire/market';
import { readSpecialists } from './wire/specialists/document';
import { readStudio } from './wire/studio/document';
import { readTeamThreads } from './wire/studio/team';

/** Loads and changes a member's document on the server. Each action returns the whole new document. */
export interface ActionClient<Document> {
  load(): Promise<Document>;
  act(action: string, fields?: object): Promise<Document>;
}

function actionClient<Document>(path: string, read: Reader<Document>): ActionClient<Document> {
  const writes = keyedWrites();

  /**
   * Reads the document in a reply. It shows the user how earlier actions ended, even if their replies were
   * lost. So the same action again is a new one, and gets a new key.
   */
  async function readReply(request: Promise<unknown>): Promise<Document> {
    try {
      const document = await request;
      writes.settle();
      return read(document);
    } catch (failure) {
      if (!isOutcomeUnknown(failure)) writes.settle();
      throw failure;
    }
  }

  return {
    load: () => readReply(get(path)),
    act: (action, fields = {}) =>
      writes.send({ ...fields, action }, (requestId, key) =>
        readReply(send('POST', path, { ...fields, action, requestId }, { key })),
      ),
  };
}

const STUDIO = '/api/m/studio';
export const studio = actionClient(STUDIO, readStudio);
export const specialists = actionClient('/api/m/specialists', readSpecialists);

export const { load: loadStudio, act: saveStudio } = studio;
export const { load: loadSpecialists, act: saveSpecialists } = specialists;

/** Loads the studio document, but reads only its conversations with shops and teams. */
export const loadTeamThreads = async () => readTeamThreads(await get(STUDIO)).operations.threads;

/** A member's store, CV and followed sellers. */
export const marketDocument: ActionClient<MarketState> = {
  load: () => Api.market().then(readMarket),
  act: (action, fields) => Api.marketAction(action, fields).then(readMarket),
};

/** API keys and webhooks that connect other systems to the member's stock. */
export const integrations: ActionClient<IntegrationsState> = {
  load: () => get(INTEGRATIONS).then(readIntegrations),
  act: (action, fields) => sendOnce(INTEGRATIONS, { action, ...fields }).then(readIntegrations),
};

const INTEGRATIONS = '/api/m/integrations';
