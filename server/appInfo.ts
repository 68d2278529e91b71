/*
 * Answers the app's small status requests: what the caller's market supports, fixed exchange rates
 * dated with the current day of the state's clock, and the release held in the state. The market
 * comes from the request's context, so it has to be set before these handlers run. None of the
 * handlers writes to the state.
 */
import { Hono } from 'hono';

import { STATIC_FX } from '@/classifieds/prices';
import type { CapabilityFlags } from '@/core/wire/capabilities';

import { iso, type HonoEnv } from './http';
import type { State } from './state';

/** Routes for feature flags, exchange rates and app releases. Push registrations aren't stored. */
export function appInfo(state: State): Hono<HonoEnv> {
  // Rates carry only the date: the first ten characters of an ISO time, so
  // 2030-01-02T10:00:00.000Z gives 2030-01-02.
  return new Hono<HonoEnv>()
    .get('/api/m/capabilities', (call) => {
      // Payments, escrow and couriers exist in Egypt only.
      const isEgypt = call.get('market') === 'EG';
      return call.json({
        pushAndroid: false,
        emailRecovery: true,
        socialGoogle: true,
        socialApple: true,
        socialFacebook: true,
        payments: isEgypt,
        paymentHistory: isEgypt,
        promotions: isEgypt,
        escrow: isEgypt,
        courier: isEgypt,
        commerce: isEgypt,
        protectionPlans: isEgypt,
        maskedCalls: isEgypt,
        eligibility: {
          reason: 'الدفع غير متاح في السوق التجريبي.',
          market: call.get('market'),
        },
        partnerServices: isEgypt ? ['inspection', 'verification'] : [],
      } satisfies CapabilityFlags);
    })
    .get('/api/m/fx', (call) =>
      call.json({ rates: STATIC_FX, updated: iso(state.now()).slice(0, 10) }),
    )
    .get('/api/m/app-version', (call) => call.json(state.release ?? {}))
    .post('/api/m/push', (call) => call.json({}))
    .delete('/api/m/push', (call) => call.json({}));
}
