/*
 * Draws one saved search as a card and sends each edit made on it to the server. The server
 * answers with the whole list of saved searches, which goes to the parent through onNewList, so
 * the card keeps no copy of the settings and shows a new value once the parent passes a new
 * search. The chips, the switches and the deletion share one useAction queue. The rename sheet and
 * the reset of the new results call the server directly.
 */
import { useRouter } from 'expo-router';
import BellOff from 'lucide-react-native/icons/bell-off';
import BellRing from 'lucide-react-native/icons/bell-ring';
import Pencil from 'lucide-react-native/icons/pencil';
import { useState } from 'react';

import { Api } from '@/core/marketApi';
import { readSavedSearches, type SavedSearch } from '@/core/wire/alerts';
import { Pill } from '@/kit/content/Pill';
import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { IconButton } from '@/kit/controls/IconButton';
import { SwitchRow } from '@/kit/controls/SwitchRow';
import { useAction } from '@/kit/data/useAction';
import { FormSheet } from '@/kit/forms/FormSheet';
import { num } from '@/kit/look/format';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { say } from '@/locale/say';

import { countDeletion } from './deletions';
import { ALERT_FREQUENCIES, NAME_FIELD } from './fields';
import { searchStatus } from './texts';

interface SavedSearchCardProps {
  search: SavedSearch;
  /** Called after each change with all saved searches, which the server returns. */
  onNewList: (searches: SavedSearch[]) => void;
}

export function SavedSearchCard({ search, onNewList }: SavedSearchCardProps) {
  // Only a field that is undefined takes its default: a search with just an id, a title and a
  // query shows as instant, with push on, running and without new results.
  const {
    id,
    title,
    query,
    frequency = 'instant',
    push = true,
    paused = false,
    fresh = 0,
  } = search;
  const router = useRouter();
  const { run, inTurn, busy } = useAction({ alerts: true });
  const [renaming, setRenaming] = useState(false);

  // Sends only the changed fields. The reply is read within the turn, so after two quick changes
  // the list from the second is handed on last and its values stay on screen.
  const change = (changes: Parameters<typeof Api.updateSearch>[1]) =>
    inTurn(async () => onNewList(readSavedSearches(await Api.updateSearch(id, changes))));
  // `inTurn` waits for earlier changes, and `run` ignores a second press.
  const remove = () =>
    run(() =>
      inTurn(async () => {
        onNewList(readSavedSearches(await Api.deleteSearch(id)));
        // Counted only after the server has deleted the search. If the request fails, this step is
        // not reached and open results go on showing the search as saved.
        countDeletion(query);
      }),
    );

  function showResults(): void {
    // Resets the number of new results. The user doesn't wait for it, and a failure doesn't matter.
    Api.updateSearch(id, { seen: true })
      .then(readSavedSearches)
      .then(onNewList, () => undefined);
    // Route parameters are text, so the query travels as JSON. Going back to the tabs with
    // dismissTo avoids stacking a second copy of them over this page.
    router.dismissTo({ pathname: '/(tabs)', params: { saved: JSON.stringify(query) } });
  }

  return (
    <Box style={[ui.box, styles.card, busy && styles.busy]}>
      <Box style={styles.header}>
        <Icon of={paused ? BellOff : BellRing} color={paused ? colors.ink3 : colors.navy} />
        <Text userContent weight="bold" size={17} numberOfLines={2} style={styles.grow}>
          {title}
        </Text>
        {fresh ? <Pill label={say(`${num(fresh)} جديد`, `${num(fresh)} new`)} /> : null}
        <IconButton
          of={Pencil}
          label="إعادة تسمية البحث"
          size={19}
          color={colors.ink2}
          onPress={() => setRenaming(true)}
        />
      </Box>
      <Text userContent size={13} color={colors.ink2}>
        {searchStatus(search)}
      </Text>
      <Choices
        label="التكرار:"
        value={frequency}
        items={ALERT_FREQUENCIES}
        onChange={(next) => {
          // A press on the chip that is already chosen would otherwise send a request that changes
          // nothing.
          if (next !== frequency) void change({ frequency: next });
        }}
      />
      <SwitchRow
        label="إشعار على الهاتف"
        title={push ? 'إشعار على الهاتف وداخل التطبيق' : 'داخل التطبيق فقط'}
        on={push}
        busy={busy}
        onChange={(next) => void change({ push: next })}
      />
      <SwitchRow
        label="تشغيل التنبيه"
        title={paused ? 'التنبيه موقوف' : 'التنبيه يعمل'}
        on={!paused}
        busy={busy}
        onChange={(isOn) => void change({ paused: !isOn })}
      />
      <Button
        title={fresh ? `عرض النتائج (${num(fresh)} جديد)` : 'عرض النتائج'}
        onPress={showResults}
      />
      <Tap onPress={() => void remove()}>
        <Text weight="medium" color={colors.red} style={styles.centred}>
          حذف البحث وإيقاف التنبيه
        </Text>
      </Tap>
      <FormSheet
        alerts
        visible={renaming}
        title="اسم البحث"
        fields={[NAME_FIELD]}
        initial={{ title }}
        action="حفظ"
        save={async (changes) => onNewList(readSavedSearches(await Api.updateSearch(id, changes)))}
        onClose={() => setRenaming(false)}
      />
    </Box>
  );
}

const styles = {
  card: { backgroundColor: colors.card },
  busy: { opacity: 0.7 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  grow: { flex: 1 },
  centred: { textAlign: 'center' },
} as const;
