/*
 * Tests the form logic that needs no screen: which values a form sends, which required field is
 * reported as empty, and which address a search opens. The helpers build a small document around a
 * form with the id "a" and run it through formModel, so the tests also cover how fields are
 * collected from nested elements.
 */
import type { AdminElement } from '@/core/wire/staffPage';

import { formModel, missingFieldLabel, searchPath, valuesToSend, withValue } from './forms';

/**
 * The extra properties come last, so they can replace the name and turn the checkbox into a radio
 * button.
 */
const check = (v: string, checked: boolean, extra = {}): AdminElement => ({
  t: 'check',
  name: 'days',
  v,
  on: checked,
  ...extra,
});
const modelOf = (c: AdminElement[], extra = {}, siblings: AdminElement[] = []) =>
  formModel({ nodes: [{ t: 'form', id: 'a', c, ...extra }, ...siblings] });
/**
 * The empty map means that nothing has been typed, so the result shows the initial values.
 */
const sentFields = (model: ReturnType<typeof formModel>, form = 'a', button = {}) =>
  Object.fromEntries(valuesToSend(model, new Map(), form, { x: '', ...button }));

test('valuesToSend returns the initial values of all fields of a form, including those outside it', () => {
  // This field sits in form "b" but names form "a", so "a" sends it and "b" sends nothing.
  const elsewhere: AdminElement = {
    t: 'form',
    id: 'b',
    c: [{ t: 'in', name: 'x', form: 'a', v: '1' }],
  };
  const cell: AdminElement = { t: 'in', name: 'cell', v: '2' };
  const model = modelOf(
    [
      { t: 'box', c: [check('1', true), check('2', false), check('3', true)] },
      {
        t: 'sel',
        name: 'city',
        opts: [
          { v: 'cairo', x: '' },
          { v: 'giza', x: '' },
        ],
      },
      { t: 'sel', name: 'none', opts: [] },
      { t: 'sel', name: 'some', multi: true, opts: [{ v: 'k', x: '' }] },
      check('off', false, { name: 'speed', type: 'radio' }),
      { t: 'table', head: [], rows: [{ cells: [], nodes: [null, [cell]] }] },
      { t: 'in', v: 'nameless' },
    ],
    {},
    [elsewhere],
  );
  // Unchecked boxes, an unselected radio button, a multiple choice without a selection and the
  // nameless field are all absent. A single choice starts with its first option, or with an empty
  // string if it has none.
  expect(sentFields(model)).toEqual({
    days: ['1', '3'],
    city: 'cairo',
    none: '',
    cell: '2',
    x: '1',
  });
  expect(sentFields(model, 'b')).toEqual({});
});

test('valuesToSend prefers a field to a hidden entry of the same name, and the pressed button to both', () => {
  const model = modelOf([{ t: 'in', name: 'act', v: 'field' }], {
    hidden: { act: 'hidden', id: '7' },
  });
  expect(sentFields(model)).toEqual({ act: 'field', id: '7' });
  // The button has a name but no value, so it sends an empty string, which still replaces the
  // field's value.
  expect(sentFields(model, 'a', { name: 'act' })).toEqual({ act: '', id: '7' });
});

test('the first required field that is empty is named by its label', () => {
  const model = modelOf([
    { t: 'in', name: 'title', ph: 'العنوان', req: true },
    { t: 'sel', name: 'days', label: 'الأيام', multi: true, req: true, opts: [] },
  ]);
  const titled = withValue(new Map(), 'a', 'title', 'x');
  // Two spaces count as empty, and the placeholder stands in for the missing label.
  expect(missingFieldLabel(model, withValue(new Map(), 'a', 'title', '  '), 'a')).toBe('العنوان');
  expect(missingFieldLabel(model, titled, 'a')).toBe('الأيام');
  expect(missingFieldLabel(model, withValue(titled, 'a', 'days', ['1']), 'a')).toBeUndefined();
});

test('searchPath adds the filled-in fields to the query', () => {
  const fields = new Map<string, string | string[]>([
    ['q', 'أ&ب'],
    ['empty', ''],
    ['days', ['1', '2']],
  ]);
  const form = { t: 'form', id: 'a', c: [], action: '/admin/users?old=1' } as const;
  // The & inside the value must be encoded, or it would start a new parameter. A list repeats its
  // name, and the empty field is left out.
  const query = `q=${encodeURIComponent('أ&ب')}&days=1&days=2`;
  // The old query of the action is replaced, not extended.
  expect(searchPath({ ...form, c: [] }, fields, '/admin')).toBe(`/admin/users?${query}`);
  const webForm = { ...form, c: [], action: 'https://x' };
  // For this web address the current path is used instead, without its query, and no "?" is added
  // when there are no fields.
  expect(searchPath(webForm, new Map(), '/admin/a?b=1')).toBe('/admin/a');
});
