import { Hono } from 'hono';

import { normalizePhone } from '@/locale/phones';

import { fields, refuse, text, type Caller } from '../http';
import type { Account, State } from '../state';
import {
  accountWithPhone,
  newPassword,
  phoneOf,
  signIn,
  signOutEverywhere,
  tokenOf,
} from './people';

/** Registration, signing in and out. */
export function signInDesk(state: State): Hono<Caller> {
  return new Hono<Caller>()
    .get('/api/m/auth/config', (call) => call.json({ otpRequired: true, resetAvailable: true }))

    .post('/api/m/auth/otp', async (call) => {
      const body = await fields(call);
      const phone = phoneOf(body.phone);
      const purpose = body.purpose === 'reset' ? 'reset' : 'register';
      if (purpose === 'register' && accountWithPhone(state, phone))
        refuse(409, 'هذا الرقم مسجل بالفعل. سجّل الدخول.');
      if (purpose === 'reset' && !accountWithPhone(state, phone))
        refuse(404, 'لا يوجد حساب بهذا الرقم.');
      state.codes.send(purpose, phone);
      return call.json({ note: `أرسلنا رمزًا من 6 أرقام إلى ${phone}` });
    })

    .post('/api/m/auth/login', async (call) => {
      const body = await fields(call);
      const account = accountWithPhone(state, normalizePhone(text(body.phone)));
      if (!account || account.password !== body.password) {
        refuse(401, 'رقم الهاتف أو كلمة المرور غير صحيحة.');
      }
      return call.json(signIn(state, account));
    })

    .post('/api/m/auth/register', async (call) => {
      const body = await fields(call);
      const phone = phoneOf(body.phone);
      const name = text(body.name);
      const business = body.accountType === 'business';
      if (name.length < 2) refuse(400, 'اكتب اسمك من حرفين على الأقل.');
      if (business && text(body.businessName).length < 2) refuse(400, 'اكتب اسم الشركة أو النشاط.');
      if (accountWithPhone(state, phone)) refuse(409, 'هذا الرقم مسجل بالفعل. سجّل الدخول.');
      const password = newPassword(body);
      state.codes.spend('register', phone, body.otp);
      const account: Account = {
        id: state.nextId(),
        name,
        phone,
        password,
        accountType: business ? 'business' : 'individual',
        businessName: business ? text(body.businessName) : null,
        cityId: null,
        market: call.get('market'),
        verified: false,
        avatar: null,
        createdAt: state.now(),
        rating: null,
        email: null,
        social: new Map(),
        authenticator: null,
        response: null,
      };
      state.accounts.set(account.id, account);
      return call.json(signIn(state, account));
    })

    .post('/api/m/auth/reset', async (call) => {
      const body = await fields(call);
      const phone = phoneOf(body.phone);
      const password = newPassword(body);
      state.codes.spend('reset', phone, body.otp);
      const account = accountWithPhone(state, phone) ?? refuse(404, 'لا يوجد حساب بهذا الرقم.');
      account.password = password;
      signOutEverywhere(state, account.id);
      return call.json(signIn(state, account));
    })

    .post('/api/m/auth/logout', (call) => {
      state.tokens.delete(tokenOf(call));
      return call.json({});
    });
}
