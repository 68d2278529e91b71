/*
 * Checks which target a link gets, with each link followed from the second page of the user list.
 */
import { targetOf } from './target';

/**
 * The query matters: "?page=3" has to replace it, and "/admin/users" has to count as the same page
 * despite it.
 */
const CURRENT = '/admin/users?page=2';

test.each([
  ['', null],
  ['#top', null],
  ['users', null],
  ['?page=3', { to: 'here', path: '/admin/users?page=3' }],
  ['/admin/users', { to: 'here', path: '/admin/users' }],
  ['/admin/reports?a=1', { to: 'page', path: '/admin/reports?a=1' }],
  ['/l/1001-sofa', { to: 'listing', id: '1001' }],
  ['/listing/7?x=1', { to: 'listing', id: '7' }],
  ['/about', { to: 'web', path: '/about' }],
  ['TEL:0100', { to: 'app', address: 'TEL:0100' }],
  ['https://x.example', { to: 'app', address: 'https://x.example' }],
  ['javascript:alert(1)', null],
])('targetOf: %j leads to %j', (href, target) => expect(targetOf(href, CURRENT)).toEqual(target));

// Without `replace`, "/admin" would give "page" here, as its path differs from the current one.
test('targetOf with `replace` shows another page in the same screen', () =>
  expect(targetOf('/admin', CURRENT, true)).toEqual({ to: 'here', path: '/admin' }));
