/*
 * Shows the activation codes under a filter and keeps them fresh by polling while the screen has
 * focus. Cards and the form for a new code both act through `runTask`, which reports success and
 * then starts a reload. Loading errors are kept apart from the list, so old entries stay visible
 * beside an error. When loading works again after an error, the surrounding page is reloaded as
 * well.
 */
import { useIsFocused } from 'expo-router';
import { use, useState } from 'react';

import { ActivationsApi } from '@/core/staffApi';
import { readActivations, type Activations } from '@/core/wire/staff';
import { Choices, withCount } from '@/kit/controls/Choice';
import { message } from '@/kit/data/errors';
import { LazyRows } from '@/kit/data/lazy';
import { Loading } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { usePoll } from '@/kit/data/usePoll';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, fgTone } from '@/kit/look/theme';

import { AdminContext } from '../page/context';
import { useTemporaryState } from '../useTemporaryState';
import { ActivationCard } from './ActivationCard';
import { NewCodeCard } from './NewCodeCard';

const EMPTY_TEXTS = {
  waiting: 'لا أحد ينتظر رمزًا الآن.',
  used: 'لم يُستعمل رمز بعد.',
  all: 'لا رموز بعد.',
};
/**
 * Derived from the texts, so a new filter can't be added without its text for an empty list.
 */
type Filter = keyof typeof EMPTY_TEXTS;

const POLL_MS = 10_000;
const NOTE_MS = 3000;

/** The activation codes: staff send them by hand, and issue new ones. */
export function ActivationsPanel() {
  const focused = useIsFocused();
  const [filter, setFilter] = useState<Filter>('waiting');
  // Null until the first reply; an empty list is a reply too, and shows the text of its filter.
  const [list, setList] = useState<Activations | null>(null);
  const [errorText, setErrorText] = useState('');
  const [note, showNote] = useTemporaryState<{ text: string }>(NOTE_MS);
  const { run, busyWith } = useAction({ alerts: true });
  const { reload: reloadPage } = use(AdminContext);

  // A late reply for another filter is dropped. The old list stays until the new one has loaded.
  const reload = usePoll(
    async (attempt) => {
      try {
        const activations = readActivations(await ActivationsApi.list(filter));
        // Checked after the wait, since the filter may have changed while the request ran. Errors
        // are checked the same way below.
        if (!attempt.current) return;
        setList(activations);
        // Without this return, every successful poll would reload the whole page, not just the
        // first one after an error.
        if (!errorText) return;
        // The server is reachable again, so the rest of the page reloads, too, to remove its own error.
        setErrorText('');
        void reloadPage();
      } catch (thrown) {
        if (attempt.current) setErrorText(message(thrown));
      }
    },
    { everyMs: POLL_MS, active: focused && filter },
  );

  /** Runs a task and reports its success at once, even if the list can't be loaded afterwards. */
  async function runTask(key: string | number, task: () => Promise<unknown>, success: string) {
    // The reload isn't awaited, so the caller learns the result as soon as the task ends.
    // NewCodeCard relies on this to clear its field before the list has loaded.
    const worked = await run(key, task);
    if (worked) {
      showNote({ text: success });
      void reload();
    }
    return worked;
  }

  // The fixed key 'issue' makes the form and the cards' buttons for a new code busy together,
  // whichever of them started it.
  const issueCode = (phone: string, purpose: string) =>
    runTask('issue', () => ActivationsApi.issue(phone, purpose), 'صدر رمز جديد — أرسله.');

  // The loading sign appears only while there is neither a list nor an error. Changing the filter
  // therefore keeps the previous entries on the screen until the reply comes.
  return (
    <Box style={styles.panel}>
      <Choices
        oneLine
        value={filter}
        onChange={setFilter}
        items={[
          withCount({ value: 'waiting', label: 'ينتظر' }, list?.waiting),
          { value: 'used', label: 'استُعمل' },
          { value: 'all', label: 'الكل' },
        ]}
      />
      {note ? <Text color={colors.ok}>{note.text}</Text> : null}
      {errorText ? <Text color={fgTone('#D64545')}>{errorText}</Text> : null}
      {list || errorText ? null : <Loading />}
      {list?.items.length === 0 ? <Text color={colors.ink3}>{EMPTY_TEXTS[filter]}</Text> : null}
      {list ? (
        <LazyRows items={list.items} rowHeight={310}>
          {(entry) => (
            <ActivationCard
              key={entry.id}
              entry={entry}
              isMarkingSent={busyWith(entry.id)}
              onMarkSent={() =>
                void runTask(entry.id, () => ActivationsApi.markSent(entry.id), 'عُلِّم «تم الإرسال».')
              }
              isIssuing={busyWith('issue')}
              onIssue={list.canIssue ? () => void issueCode(entry.phone, entry.purpose) : undefined}
            />
          )}
        </LazyRows>
      ) : null}
      {list?.canIssue ? <NewCodeCard isIssuing={busyWith('issue')} issueCode={issueCode} /> : null}
    </Box>
  );
}

const styles = { panel: { gap: 12 } } as const;
