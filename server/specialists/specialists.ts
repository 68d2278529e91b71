import { Hono } from 'hono';

import type { SpecialistsState } from '@/core/wire/specialists/document';
import { hasKey } from '@/lib/collections';

import { fields, iso, member, refuse, text, UNKNOWN_ACTION, type Call, type Caller } from '../http';
import { getOrCreate, type State } from '../state';
import { applicationFamily } from './applications';
import { appointmentFamily } from './appointments';
import { brokerFamily } from './brokers';
import { careerFamily } from './careers';
import { cvFamily } from './cvs';
import { deviceFamily } from './devices';
import { employerFamily } from './employers';
import { expertFamily } from './expert';
import type { Act } from './family';
import { jobFamily } from './jobs';
import { journeyFamily } from './journeys/journeys';
import { listingFamily } from './listings';
import { propertyFamily } from './properties';
import { serviceFamily } from './services';
import { vehicleFamily } from './vehicles';

/** The document of each member as a specialist. Every action returns the whole new document. */
export function specialists(state: State): Hono<Caller> {
  const listings = listingFamily(state);
  const cvs = cvFamily(state);
  const jobs = jobFamily(state);
  const applications = applicationFamily(state);
  const appointments = appointmentFamily(state);
  const properties = propertyFamily(state);
  const devices = deviceFamily(state);
  const services = serviceFamily(state);
  const vehicles = vehicleFamily(state);
  const expert = expertFamily(state);
  const journeys = journeyFamily(state);
  const employers = employerFamily(state);
  const brokers = brokerFamily(state);
  const careers = careerFamily(state);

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

  function document(call: Call): SpecialistsState {
    const viewer = [member(call), call.get('market')] as const;
    return {
      now: iso(state.now()),
      ...listings.about(...viewer),
      ...cvs.about(...viewer),
      ...jobs.about(...viewer),
      ...applications.about(...viewer),
      ...appointments.about(...viewer),
      ...properties.about(...viewer),
      ...devices.about(...viewer),
      ...services.about(...viewer),
      ...vehicles.about(...viewer),
      ...expert.about(...viewer),
      ...journeys.about(...viewer),
      ...employers.about(...viewer),
      ...brokers.about(...viewer),
      ...careers.about(...viewer),
    };
  }

  /**
   * The ids of the requests that were carried out, by account id. If a reply is lost, the app sends the
   * request again.
   */
  const done = new Map<number, Set<string>>();

  return new Hono<Caller>()
    .get('/api/m/specialists', (call) => call.json(document(call)))
    .post('/api/m/specialists', async (call) => {
      const me = member(call);
      const { action, requestId, ...sent } = await fields(call);
      if (!hasKey(actions, action)) return refuse(400, UNKNOWN_ACTION);
      const key = text(requestId);
      const earlier = getOrCreate(done, me.id, () => new Set<string>());
      if (!earlier.has(key)) actions[action]!(me, sent);
      if (key) earlier.add(key);
      return call.json(document(call));
    });
}
