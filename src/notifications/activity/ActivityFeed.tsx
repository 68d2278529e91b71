/*
 * Gathers three kinds of notices into one list of cards and puts the job-alert form below them.
 * Two documents are loaded, and their career, shop and workspace notices are mapped to one common
 * alert shape with its own way to be marked as read. Tapping a card's button runs that save first
 * and then opens the alert's route, if the user is still on this screen. The card component only
 * draws what it is given, so saving, navigation and the busy state stay with the feed.
 */
import { router } from 'expo-router';

import { loadSpecialists, loadStudio, saveSpecialists, saveStudio } from '@/core/documents';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { Loaded } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { useResource } from '@/kit/data/useResource';
import { safeRoute } from '@/kit/frames/links';
import { useInFront } from '@/kit/frames/useInFront';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { CareerWatches } from './CareerWatches';

/**
 * Limits the workspace notices alone; career and shop notices are shown in full. Of 45 workspace
 * notices, `slice(-30)` keeps the last 30, and reversing them puts the newest on top.
 */
const MAX_NOTICES = 30;

/** Alerts about jobs, followed shops and the user's own workspace. */
export function ActivityFeed() {
  // The two loads run one after the other, and if either fails there is no result at all, so the
  // list below can rely on having both documents.
  const documents = useResource(async () => {
    const specialists = await loadSpecialists();
    return { specialists, studio: await loadStudio() };
  });
  const { run, busyWith } = useAction({ alerts: true });
  const isInFront = useInFront();

  return (
    <Loaded of={documents}>
      {({ specialists, studio }) => {
        // The sources follow one another as blocks; nothing sorts them by time across sources. The
        // key prefixes keep equal ids apart: `career-5` and `hub-5` are different cards with
        // separate busy states.
        const alerts: ActivityAlert[] = [
          ...specialists.careerNotices.map((notice) => ({
            ...notice,
            key: `career-${notice.id}`,
            action: 'عرض التفاصيل',
            // `route` stands after the spread, so the result of `safeRoute` replaces the notice's
            // own route.
            markRead: () => saveSpecialists('career.read', { id: notice.id }),
            route: safeRoute(notice.route),
          })),
          ...studio.discoveryNotices.map(({ id, read, seller, title, product }) => ({
            key: `shop-${id}`,
            title: 'عرض جديد من متجر تتابعه',
            body: `${seller} · ${title}`,
            read,
            action: 'عرض المنتج',
            // The product is encoded because it becomes part of a query: a value such as `a&b`
            // would otherwise end at the `&`.
            markRead: () => saveStudio('discovery.read', { id }),
            route: `/studio?section=catalog&product=${encodeURIComponent(product)}`,
          })),
          // The workspace lists its newest notices last.
          ...studio.hub.notices
            .slice(-MAX_NOTICES)
            .toReversed()
            .map((notice) => ({
              ...notice,
              key: `hub-${notice.id}`,
              action: 'عرض التنبيه',
              markRead: () => saveStudio('hub.read', { id: notice.id }),
              route: '/workspace?section=lists',
            })),
        ];
        return (
          <Box style={styles.column}>
            <Text size={13} color={colors.ink2}>
              تحديثات الطلبات وملخصات الفرص تظهر عند فتح التطبيق.
            </Text>
            {alerts.map((alert) => (
              <AlertBox
                key={alert.key}
                alert={alert}
                busy={busyWith(alert.key)}
                onOpen={() =>
                  void run(alert.key, async () => {
                    // If saving fails, the line below is not reached and the screen stays. The
                    // check for being in front comes after the wait, because the user may have
                    // left in the meantime and must not be pulled to another screen.
                    await alert.markRead();
                    if (alert.route && isInFront()) router.push(alert.route);
                  })
                }
              />
            ))}
            <CareerWatches specialists={specialists} reload={documents.reload} />
          </Box>
        );
      }}
    </Loaded>
  );
}

interface ActivityAlert {
  key: string;
  title: string;
  body: string;
  read: boolean;
  /** Label of the button. */
  action: string;
  /**
   * The result is ignored; only success or failure matters.
   */
  markRead: () => Promise<unknown>;
  /**
   * With null or an empty route, the button just marks the alert as read.
   */
  route: string | null;
}

/**
 * An unread alert gets a bold title and a dot. An empty body leaves out its line, while the button
 * stays even after the alert was read.
 */
function AlertBox({
  alert: { title, body, read, action },
  busy,
  onOpen,
}: {
  alert: ActivityAlert;
  busy: boolean;
  onOpen: () => void;
}) {
  return (
    <Card gap={8}>
      <Box style={styles.title}>
        <Text weight={read ? 'medium' : 'bold'} size={15} style={styles.fill}>
          {title}
        </Text>
        {read ? null : <Box style={styles.dot} />}
      </Box>
      {body ? (
        <Text userContent size={13} color={colors.ink2}>
          {body}
        </Text>
      ) : null}
      <Button outline title={action} busy={busy} onPress={onOpen} />
    </Card>
  );
}

const styles = {
  column: { gap: 12 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flexShrink: 1 },
  dot: { width: 9, height: 9, borderRadius: 5, backgroundColor: colors.accent },
} as const;
