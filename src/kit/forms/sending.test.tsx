/*
 * Tests what happens when the reply to a form comes late, is a refusal, or finds the user on
 * another page. Where timing matters, the test holds the promise behind `save` or `rebuild` and
 * settles it by hand, so that it can close, reopen or leave the form first. The outcome is read
 * from the field's props, the recorded `alerts`, the requests sent or the router's address. `Page`
 * and `CheckingPage` open their form with `useFormOver`, while `Panel` shows a `FormSheet` that is
 * open from the start.
 */
import { act, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { useState } from 'react';

import { ApiError } from '@/core/api';
import { alerts } from '@/testing/device';
import { press, showScreen, wait, write } from '@/testing/showScreen';

import { Button } from '../controls/Button';
import { useAction } from '../data/useAction';
import { useWhenInFront } from '../frames/useWhenInFront';
import { useFormOver } from './FormOver';
import { FormSheet } from './FormSheet';

/** A `save` function whose reply comes when the test calls `arrives`. */
function pendingSave() {
  // Each call of `save` replaces `answer`, so `arrives` settles the latest call only. Before the
  // first call it settles nothing.
  let answer = () => {};
  const save = () => new Promise<void>((resolve) => (answer = resolve));
  return {
    save,
    async arrives() {
      act(() => answer());
      await wait();
    },
  };
}

const FIELDS = [{ key: 'address', label: 'العنوان' }] as const;
async function leaveUnsaved() {
  // Takes the newest alert and finds the button that leaves by its style, which `confirm` sets to
  // destructive for `danger`. Throws if no alert was opened, so it also proves that the user was
  // asked.
  act(() => alerts.at(-1)!.buttons!.find(({ style }) => style === 'destructive')!.onPress!());
  await wait(1000);
}

/**
 * A function, because the props must be read again after each step. It throws if the field is not
 * on the screen.
 */
const fieldProps = () => screen.getByLabelText('العنوان').props;

interface PageProps {
  save: (address: string) => Promise<void>;
  afterSave: () => void;
}

function Page({ save, afterSave }: PageProps) {
  const form = useFormOver();
  const open = () =>
    form.open({
      title: 'عنوان',
      fields: FIELDS,
      action: 'حفظ',
      // Returns `afterSave` without calling it, which leaves it to the form whether to run it.
      save: async ({ address }) => {
        await save(address);
        return afterSave;
      },
    });
  return (
    <>
      <Button title="فتح" onPress={open} />
      {form.element}
    </>
  );
}

test('a form is locked while it is sent, and its late reply does not close one that was opened since', async () => {
  const { save, arrives } = pendingSave();
  const afterSave = jest.fn();
  await showScreen(<Page save={save} afterSave={afterSave} />);
  await press('فتح');
  write('العنوان', 'عمارة 5');
  await press('حفظ');
  expect(fieldProps().editable).toBe(false);

  // The first save is still pending here. Its input counts as unsaved until the reply, so leaving
  // asks for confirmation.
  await press('إلغاء');
  await leaveUnsaved();
  await press('فتح');
  expect(fieldProps().editable).not.toBe(false);
  write('العنوان', 'عمارة 15');
  // The second form has not been sent yet, so this settles the save of the first one. The new
  // input must stay and `afterSave` must not run.
  await arrives();
  expect(fieldProps().value).toBe('عمارة 15');
  expect(afterSave).not.toHaveBeenCalled();

  // This calls `save` again, so the next `arrives` answers the form that is open now.
  await press('حفظ');
  await arrives();
  expect(screen.queryByLabelText('العنوان')).toBeNull();
  expect(afterSave).toHaveBeenCalledTimes(1);
});

test('leaving a form that was refused loads nothing again', async () => {
  const save = () => Promise.reject(new ApiError('العنوان خارج نطاق التوصيل.', 422));
  const { sent } = await showScreen(<Page save={save} afterSave={() => {}} />);
  await press('فتح');
  write('العنوان', 'عمارة 5');
  await press('حفظ');
  await press('إلغاء');
  await leaveUnsaved();
  expect(screen.queryByLabelText('العنوان')).toBeNull();
  // The refused save changed nothing, so closing the form must not request this data again.
  expect(sent('GET /api/m/meta')).toEqual([]);
});

/** A page with a form that checks the newest data before it saves. */
function CheckingPage({ rebuild }: { rebuild: () => Promise<never> }) {
  const form = useFormOver();
  const open = () =>
    form.open({ title: 'عنوان', fields: FIELDS, action: 'حفظ', save() {}, rebuild });
  return (
    <>
      <Button title="فتح" onPress={open} />
      {form.element}
    </>
  );
}

test('a form that was given up while it was being checked reports no failure', async () => {
  // Replaced by the real reject function once the form calls `rebuild`, which happens when the
  // save button is pressed.
  let fail = (_why: Error) => {};
  const rebuild = () => new Promise<never>((_done, refuse) => (fail = refuse));
  await showScreen(<CheckingPage rebuild={rebuild} />);
  await press('فتح');
  write('العنوان', 'عمارة 5');
  await press('حفظ');
  await press('إلغاء');
  await leaveUnsaved();
  await act(async () => fail(new ApiError('الخدمة متوقفة.', 503)));
  await wait();
  // The one alert is the question about unsaved input. A second one would be the 503 failure.
  expect(alerts).toHaveLength(1);
});

function Panel({ save }: Pick<PageProps, 'save'>) {
  const [open, setOpen] = useState(true);
  const saveAddress = ({ address }: { address: string }) => save(address);
  const sheetProps = { title: 'عنوان', fields: FIELDS, action: 'حفظ', save: saveAddress };
  return <FormSheet visible={open} onClose={() => setOpen(false)} {...sheetProps} />;
}

// The steps send the form and close it while `save` is pending; the panel needs no step to open.
// Nothing is typed, so closing asks nothing and `alerts` is still empty before the refusal.
test.each([
  { place: 'a page', Form: Page, steps: ['فتح', 'حفظ', 'إلغاء'] },
  { place: 'a panel', Form: Panel, steps: ['حفظ', 'إغلاق'] },
])(
  'a refusal opens an alert if the form in $place was closed in the meantime',
  async ({ Form, steps }) => {
    let refuse = (_why: Error) => {};
    const save = () => new Promise<void>((_done, fail) => (refuse = fail));
    await showScreen(<Form save={save} afterSave={() => {}} />);
    for (const step of steps) await press(step);
    await wait(1000);
    expect(alerts).toEqual([]);
    await act(async () => refuse(new ApiError('العنوان خارج نطاق التوصيل.', 422)));
    // For an array, `toMatchObject` also compares the length, so the refusal must open exactly one
    // alert.
    expect(alerts).toMatchObject([{ text: 'العنوان خارج نطاق التوصيل.' }]);
  },
);

test('closing a panel with unsaved input asks for confirmation', async () => {
  await showScreen(<Panel save={async () => {}} />);
  write('العنوان', 'عمارة 5');
  await press('إغلاق');
  expect(alerts).toHaveLength(1);
  await leaveUnsaved();
  expect(screen.queryByLabelText('العنوان')).toBeNull();
});

test('useWhenInFront does not navigate after a reply until the user returns to its page', async () => {
  const { save, arrives } = pendingSave();
  function Payment() {
    const { run } = useAction();
    const whenInFront = useWhenInFront();
    const pay = async () => {
      await save();
      whenInFront(() => router.push('/paid'));
    };
    return <Button title="ادفع" onPress={() => void run(pay)} />;
  }
  const app = await showScreen(<Payment />);
  await press('ادفع');
  // Covers the payment page while its save is pending, so the reply arrives behind `/chat`. The
  // push to `/paid` has to wait until `back` brings the page to the front.
  act(() => router.push('/chat'));
  await arrives();
  expect(app.address()).toBe('/chat');
  act(() => router.back());
  await wait();
  expect(app.address()).toBe('/paid');
});
