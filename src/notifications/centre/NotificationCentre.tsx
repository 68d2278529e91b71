/*
 * Shows the inbox as a filtered, paged list with day titles, a collapsible urgent section, a menu
 * for single entries and a snack bar. `useNotificationCentre` holds the data and performs the
 * changes, while this screen keeps only what concerns the view: filter, urgent section, open menu
 * and expander. `rowsOf` turns items and view state into typed rows, and `renderRow` picks the
 * component for each. Row events come back through handlers whose identity never changes, so that
 * a new render of the screen doesn't by itself force the rows to render.
 */
import { useRouter } from 'expo-router';
import { useLayoutEffect, useState } from 'react';

import type { NotificationItem } from '@/core/wire/notification';
import { Button } from '@/kit/controls/Button';
import { FilterChips } from '@/kit/controls/FilterChips';
import { PagedList } from '@/kit/data/PagedList';
import { Empty } from '@/kit/data/states';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

import { openNotificationRoute } from '../taps';
import { ActivityExpander } from './ActivityExpander';
import { EMPTY_TEXTS, offeredFilters, unreadIn, type Filter } from './filters';
import { DayTitle, ListHead, MoreUrgent, UrgentTitle } from './headings';
import { NotificationMenu, type MenuKey } from './NotificationMenu';
import { NotificationRow, type RowHandlers } from './NotificationRow';
import { rowsOf, type Row, type UrgentView } from './rows';
import { SnackBar } from './SnackBar';
import { useNotificationCentre } from './useNotificationCentre';

export function NotificationCentre() {
  const router = useRouter();
  const [filter, setFilter] = useState<Filter>('all');
  const [urgentView, setUrgentView] = useState<UrgentView>({ open: true, showsAll: false });
  // The entry whose menu is open; null while there is none.
  const [itemWithMenu, setItemWithMenu] = useState<NotificationItem | null>(null);
  // Kept here and not in the expander, which appears either in the empty view or in the footer:
  // moving between them would otherwise lose the open state.
  const [activityOpen, setActivityOpen] = useState(false);
  const centre = useNotificationCentre(filter);
  const { paged, counts, snack, busyWith } = centre;

  const handlers = useSteadyHandlers({
    open(item) {
      // Not waited for, so the route opens at once. An entry without a route is only marked as
      // read.
      centre.setRead(item, true);
      if (item.route) openNotificationRoute(item.route);
    },
    runAction(item, action) {
      // Renewing happens in place: it opens no screen and skips the marking below.
      if (action.id === 'renew') return void centre.renew(item, action.id);
      centre.setRead(item, true);
      // An action with an empty route falls back to the route of its entry.
      openNotificationRoute(action.route || item.route);
    },
    openMenu: setItemWithMenu,
    toggleRead: (item) => centre.setRead(item, !item.read),
    hide: centre.hide,
  });

  function changeFilter(next: Filter) {
    // Without this, a tap on the selected chip would empty the list while the filter stays the
    // same.
    if (next === filter) return;
    // Emptied first, so that entries of the old filter don't appear under the new one. The urgent
    // section goes back to its short form but stays open or closed as it was.
    paged.setItems(() => []);
    setUrgentView({ ...urgentView, showsAll: false });
    setFilter(next);
  }

  // The first two keys share the rows' handlers, so the menu and the rows behave alike.
  function runMenuEntry(item: NotificationItem, key: MenuKey) {
    if (key === 'toggleRead') handlers.toggleRead(item);
    if (key === 'hide') handlers.hide(item);
    if (key === 'muteTarget') void centre.mute(item, 'target');
    if (key === 'muteType') void centre.mute(item, 'type');
    if (key === 'settings') router.push('/notification-settings');
  }

  // The checks narrow the type of `row` step by step; what remains after 'more' is a row with an
  // `item`.
  function renderRow(row: Row) {
    if (row.kind === 'day') return <DayTitle day={row.day} />;
    if (row.kind === 'urgent') {
      return (
        <UrgentTitle
          total={row.total}
          open={row.open}
          onPress={() => setUrgentView({ ...urgentView, open: !urgentView.open })}
        />
      );
    }
    if (row.kind === 'more') {
      return (
        <MoreUrgent
          total={row.total}
          showsAll={row.showsAll}
          onPress={() => setUrgentView({ ...urgentView, showsAll: !urgentView.showsAll })}
        />
      );
    }
    const { item } = row;
    // Busy keys join entry and action: for entry 12 and action 'renew' it is '12:renew'. Without a
    // running action the result is undefined.
    const busyAction = item.actions.find(({ id }) => busyWith(`${item.id}:${id}`))?.id;
    return (
      <NotificationRow
        item={item}
        pinned={row.pinned}
        busyAction={busyAction}
        handlers={handlers}
      />
    );
  }

  // One element for both places below, the empty view and the footer.
  const activity = (
    <ActivityExpander open={activityOpen} onToggle={() => setActivityOpen(!activityOpen)} />
  );
  return (
    <Box style={styles.fill}>
      <Box style={[ui.column, styles.filters]}>
        <FilterChips
          value={filter}
          items={offeredFilters(filter, counts)}
          onChange={changeFilter}
        />
      </Box>
      <PagedList
        of={paged}
        rows={rowsOf(paged.items, filter, urgentView)}
        keyExtractor={({ key }) => key}
        getItemType={({ kind }) => kind}
        extraData={busyWith}
        renderItem={({ item: row }) => <Box style={styles.row}>{renderRow(row)}</Box>}
        contentContainerStyle={styles.content}
        ListHeaderComponent={
          paged.items.length > 0 ? (
            <ListHead
              unread={unreadIn(filter, counts)}
              busy={busyWith('all')}
              onReadAll={() => void centre.readAll()}
            />
          ) : null
        }
        empty={
          <>
            <NothingIn filter={filter} />
            {activity}
          </>
        }
        footer={
          <>
            {paged.hasMore ? null : (
              <Text size={13} color={colors.ink3} style={styles.end}>
                — نهاية آخر 90 يومًا —
              </Text>
            )}
            {activity}
          </>
        }
      />
      {snack ? <SnackBar snack={snack} onEnd={() => centre.setSnack(null)} /> : null}
      <NotificationMenu
        item={itemWithMenu}
        onClose={() => setItemWithMenu(null)}
        onChoose={runMenuEntry}
      />
    </Box>
  );
}

/**
 * The first button exists only for filters whose texts define one; the settings button doesn't
 * depend on the filter.
 */
function NothingIn({ filter }: { filter: Filter }) {
  const router = useRouter();
  const { glyph, title, message, button } = EMPTY_TEXTS[filter];
  return (
    <Empty
      glyph={glyph}
      title={title}
      message={message}
      action={
        <Box style={styles.buttons}>
          {button ? (
            <Button title={button.title} onPress={() => router.push(button.route)} />
          ) : null}
          <Button
            outline
            title="إعدادات الإشعارات"
            onPress={() => router.push('/notification-settings')}
          />
        </Box>
      }
    />
  );
}

/** Returns functions that never change and call the newest handlers, so that the rows don't render again. */
function useSteadyHandlers(newest: RowHandlers): RowHandlers {
  // The initializer runs at the first render only, so `steady` remains the same object for as long
  // as the screen is mounted.
  const [{ steady, replace }] = useState(() => steadyHandlers(newest));
  // Without a dependency list, this runs after every committed render and before the user can tap,
  // so a tap reaches handlers that see the current filter and state.
  useLayoutEffect(() => replace(newest));
  return steady;
}

function steadyHandlers(first: RowHandlers) {
  let newest = first;
  // Each function looks up `newest` when called. Passing on `newest.open` itself would tie the
  // rows to the first render's handlers.
  const steady: RowHandlers = {
    open: (item) => newest.open(item),
    runAction: (item, action) => newest.runAction(item, action),
    openMenu: (item) => newest.openMenu(item),
    toggleRead: (item) => newest.toggleRead(item),
    hide: (item) => newest.hide(item),
  };
  // `void` makes `replace` return undefined. The layout effect returns this result, and React
  // would take anything else for a cleanup function.
  return { steady, replace: (next: RowHandlers) => void (newest = next) };
}

const styles = {
  fill: { flex: 1 },
  filters: { paddingHorizontal: 16, paddingVertical: 10 },
  content: { paddingHorizontal: 16, paddingBottom: 96 },
  row: { paddingBottom: 10 },
  end: { textAlign: 'center', paddingVertical: 14 },
  buttons: { gap: 10 },
} as const;
