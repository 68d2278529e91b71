/*
 * Serves one member's specialists document over GET and changes it over POST. The work is split
 * into parts that share the same `state`: each gives a table of named actions and a `dataFor` that
 * returns its share of the document. A POST finds its action by name in the merged table, runs it
 * at most once per request id, then builds the document afresh, so the reply already holds the
 * change.
 */
import { Hono } from 'hono';

import type { SpecialistsState } from '@/core/wire/specialists/document';
import { hasKey } from '@/lib/collections';

import {
  fields,
  iso,
  member,
  refuse,
  text,
  UNKNOWN_ACTION,
  type Call,
  type HonoEnv,
} from '../http';
import { getOrCreate, type State } from '../state';
import { applicationPart } from './applications';
import { appointmentPart } from './appointments';
import { brokerPart } from './brokers';
import { careerPart } from './careers';
import { cvPart } from './cvs';
import { devicePart } from './devices';
import { employerPart } from './employers';
import { expertPart } from './expert';
import { jobPart } from './jobs';
import { journeyPart } from './journeys/journeys';
import { listingPart } from './listings';
import type { Act } from './part';
import { propertyPart } from './properties';
import { servicePart } from './services';
import { vehiclePart } from './vehicles';

/** The document of each member as a specialist. Every action returns the whole new document. */
export function specialists(state: State): Hono<HonoEnv> {
  const listings = listingPart(state);
  const cvs = cvPart(state);
  const jobs = jobPart(state);
  const applications = applicationPart(state);
  const appointments = appointmentPart(state);
  const properties = propertyPart(state);
  const devices = devicePart(state);
  const services = servicePart(state);
  const vehicles = vehiclePart(state);
  const expert = expertPart(state);
  const journeys = journeyPart(state);
  const employers = employerPart(state);
  const brokers = brokerPart(state);
  const careers = careerPart(state);

  // The tables are merged into one flat object, so action names must differ between parts: if two
  // parts used the same name, the later spread would win. A prefix such as `vehicle.` in
  // `vehicle.save` keeps them apart.
  const actions: Readonly<Record<string, Act>> = {
    ...listings.actions,
    ...cvs.actions,
    ...jobs.actions,
    ...applications.actions,
    ...appointments.actions,
    ...properties.actions,
    ...devices.actions,
    ...services.actions,
    ...vehicles.actions,
    ...expert.actions,
    ...journeys.actions,
    ...employers.actions,
    ...brokers.actions,
    ...careers.actions,
  };

  // The same merging rule holds here: a field returned by two parts would come from the later one.
  function documentFor(call: Call): SpecialistsState {
    const me = member(call);
    const market = call.get('market');
    return {
      now: iso(state.now()),
      ...listings.dataFor(me, market),
      ...cvs.dataFor(me, market),
      ...jobs.dataFor(me, market),
      ...applications.dataFor(me, market),
      ...appointments.dataFor(me, market),
      ...properties.dataFor(me, market),
      ...devices.dataFor(me, market),
      ...services.dataFor(me, market),
      ...vehicles.dataFor(me, market),
      ...expert.dataFor(me, market),
      ...journeys.dataFor(me, market),
      ...employers.dataFor(me, market),
      ...brokers.dataFor(me, market),
      ...careers.dataFor(me, market),
    };
  }

  /**
   * The ids of the requests that succeeded, by account id. The app repeats a request if the reply is lost.
   */
  const doneRequests = new Map<number, Set<string>>();

  return new Hono<HonoEnv>()
    .get('/api/m/specialists', (call) => call.json(documentFor(call)))
    .post('/api/m/specialists', async (call) => {
      const me = member(call);
      // `action` and `requestId` are taken out, so an action receives just the remaining fields as
      // its body.
      const { action, requestId, ...body } = await fields(call);
      if (!hasKey(actions, action)) return refuse(400, UNKNOWN_ACTION);
      const key = text(requestId);
      const doneIds = getOrCreate(doneRequests, me.id, () => new Set<string>());
      // A repeated request skips the action but still gets the current document below. Nothing is
      // awaited between this check and the `add`, so two copies of a request can't both pass it.
      if (!doneIds.has(key)) actions[action]!(me, body);
      // The id is stored after the action has returned, so a request whose action threw can be
      // sent again with the same id. An empty id isn't stored, so requests without one run each
      // time.
      if (key) doneIds.add(key);
      return call.json(documentFor(call));
    });
}
