/*
 * Drives the composer on a fake device and checks which buttons it shows and how a voice note is
 * recorded, sent, sent again or dropped. Composer holds the text as a conversation would, and
 * deliver takes the place of the real sending. Most tests begin with record(), which opens a new
 * screen and records for the given milliseconds. They then look at the running recordings, the
 * calls to deliver and the files left behind.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { alerts, broken, fileTexts, recordings, setForeground } from '@/testing/device';
import { press, showScreen, wait } from '@/testing/showScreen';

import { ChatComposer } from './ChatComposer';

const deliver = jest.fn<Promise<void>, [string, number]>(async () => {});
// The reset also drops one-time results that a test has queued but not used; the normal outcome is
// then set again.
beforeEach(() => void deliver.mockReset().mockResolvedValue());

function Composer() {
  const [body, setBody] = useState('');
  return (
    <ChatComposer
      body={body}
      onChangeBody={setBody}
      busy={false}
      onSendText={() => setBody('')}
      onAttach={() => {}}
      onPickPhoto={() => {}}
      onSendAudio={deliver}
    />
  );
}

const RECORD = 'تسجيل رسالة صوتية (حتى دقيقة)';
const REVIEW = 'إيقاف التسجيل للمراجعة';
const SEND = 'إرسال الرسالة الصوتية';
const BIN = 'حذف التسجيل';

/**
 * Voice notes still on the fake disk; an empty list means that none was left behind.
 */
const noteFiles = () => [...fileTexts.keys()].filter((uri) => uri.includes('/note-'));

async function record(ms: number) {
  await showScreen(<Composer />);
  await press(RECORD);
  await wait(ms);
}

test('with only spaces in the input, the buttons for recordings and photos stay', async () => {
  await showScreen(<Composer />);
  const input = screen.getByLabelText('اكتب رسالتك هنا');
  fireEvent.changeText(input, '   ');
  screen.getByLabelText(RECORD);
  screen.getByLabelText('إرسال صورة');
  fireEvent.changeText(input, 'أهلًا');
  screen.getByLabelText('إرسال الرسالة');
  expect(screen.queryByLabelText('إرسال صورة')).toBeNull();
});

test('a voice note can be sent while recording, and its file is deleted', async () => {
  await record(5500);
  // The display rounds 5500 ms down to whole seconds, while deliver gets the full 5500.
  screen.getByText('0:05');
  await press(SEND);
  expect(deliver.mock.calls).toEqual([['file:///cache/note-1.m4a', 5500]]);
  screen.getByLabelText(RECORD);
  expect(recordings.running).toBe(0);
  expect(noteFiles()).toEqual([]);
});

test('recording stops after a minute, and a voice note that failed can be sent again', async () => {
  // Almost two seconds over the limit: the note must still be reported as 60_000 ms, not 61_999.
  await record(61_999);
  expect(recordings.running).toBe(0);
  expect(deliver).not.toHaveBeenCalled();
  // Fails the first try only. The second must bring the same file and duration, so a failed send
  // may not delete the note.
  deliver.mockRejectedValueOnce(new Error('انقطع الاتصال.'));
  await press(SEND);
  expect(alerts.map(({ text }) => text)).toEqual(['انقطع الاتصال.']);
  await press(SEND);
  const note = ['file:///cache/note-1.m4a', 60_000];
  expect(deliver.mock.calls).toEqual([note, note]);
  screen.getByLabelText(RECORD);
});

test('pressing stop and send at once only stops the recording', async () => {
  await record(1000);
  // Not awaited, so the send button is pressed while the stopping may still be under way.
  fireEvent.press(screen.getByLabelText(REVIEW));
  await press(SEND);
  expect(recordings.running).toBe(0);
  expect(deliver).not.toHaveBeenCalled();
  await press(BIN);
  screen.getByLabelText(RECORD);
});

test.each([
  ['bin', () => press(BIN)],
  ['background', () => act(async () => setForeground(false))],
])('the recording is stopped and deleted: %s', async (_, leave) => {
  await record(2000);
  await leave();
  // Gives a recording that wrongly went on the time to show up in the checks.
  await wait(1000);
  expect(recordings.running).toBe(0);
  expect(noteFiles()).toEqual([]);
  screen.getByLabelText(RECORD);
});

test('recording stops when the screen closes', async () => {
  await record(2000);
  screen.unmount();
  await wait();
  expect(recordings.running).toBe(0);
});

test('without the microphone nothing is recorded, and the user is told', async () => {
  await showScreen(<Composer />, { prepare: () => broken.add('microphone') });
  await press(RECORD);
  expect(alerts.map(({ text }) => text)).toEqual(['يلزم إذن الميكروفون لتسجيل الصوت.']);
  // Counts starts, because a recording that began and ended at once would also leave none running.
  expect(recordings.begun).toBe(0);
});
