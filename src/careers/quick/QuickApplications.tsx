/*
 * Shows the quick applications of a user on one board: a switch for each of their jobs, then
 * received applications, then sent ones. The board is a single resource, and each change ends by
 * refreshing it, either from the reply or by loading it again. A listing in the route narrows the
 * board to one job, which decides between those two ways. Errors of all actions share the footer.
 */
import { useRouter } from 'expo-router';
import Zap from 'lucide-react-native/icons/zap';

import { vtGet, vtPost, vtSet } from '@/core/topics';
import { readQuickBoard, type QuickBoard } from '@/core/wire/talent';
import { Card } from '@/kit/content/Card';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { Choice } from '@/kit/controls/Choice';
import { runOrReload } from '@/kit/data/runOrReload';
import { Empty, Feedback, Loaded } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { useResource } from '@/kit/data/useResource';
import { ScreenBody } from '@/kit/frames/Screen';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { say } from '@/locale/say';

import { ReceivedCard } from './ReceivedCard';
import { SentCard } from './SentCard';

/** Applications without a CV: those that the user has received for their jobs, and those they have sent. */
export function QuickApplications() {
  const router = useRouter();
  // A missing or non-numeric parameter gives NaN, and zero is falsy too, so each becomes undefined
  // and the board covers all jobs. "12" gives 12.
  const listingId = Number(useRouteParams('listing').listing) || undefined;
  // Depends on the listing, so a changed route parameter loads the matching board.
  const board = useResource(
    async () => readQuickBoard(await vtGet('talent', 'quick', { listing: listingId })),
    [listingId],
  );
  const { run, inTurn, busyWith, error } = useAction();

  // Shared by status changes and withdrawals, as both answer with a whole board. The reload
  // function is handed along for the case that the request fails.
  async function change(action: 'quick.status' | 'quick.withdraw', body: object) {
    const reply = await runOrReload(() => vtPost('talent', action, body), board.reload);
    const next = readQuickBoard(reply);
    // The reply contains the applications for all jobs, not only for this one.
    if (listingId) await board.reload();
    else board.setData(next);
  }
  // Unlike the changes above, this doesn't use the reply as a board, so it loads the board again.
  // The switch shows the stored setting and moves only once that has happened.
  const setQuickApply = (jobId: number, quickApply: boolean) =>
    run(jobId, async () => {
      await vtSet('talent', 'job.options', { listing: jobId, quickApply });
      await board.reload();
    });

  return (
    <ScreenBody footer={error ? <Feedback error={error} /> : null}>
      <Loaded of={board}>
        {({ jobs, options, received, sent }) => (
          <>
            {jobs.length ? (
              <Jobs
                jobs={jobs}
                options={options}
                onToggle={(jobId, quickApply) => void setQuickApply(jobId, quickApply)}
              />
            ) : null}
            {received.length ? <SectionTitle title={`طلبات واردة (${received.length})`} /> : null}
            {received.map((application) => (
              <ReceivedCard
                key={application.id}
                application={application}
                onStatusChange={(status) =>
                  void inTurn(() => change('quick.status', { id: application.id, status }))
                }
              />
            ))}
            {sent.length ? <SectionTitle title="طلباتي السريعة" /> : null}
            {sent.map((application) => (
              <SentCard
                key={application.id}
                application={application}
                busy={busyWith(application.id)}
                onWithdraw={() =>
                  void run(application.id, () => change('quick.withdraw', { id: application.id }))
                }
              />
            ))}
            {jobs.length || sent.length ? null : (
              <Empty
                glyph={Zap}
                title="لا طلبات سريعة بعد. ابحث عن وظيفة عليها «تقديم سريع»."
                action={
                  <Button
                    title="تصفح الوظائف"
                    onPress={() =>
                      router.push({ pathname: '/(tabs)/categories', params: { cat: 'jobs' } })
                    }
                  />
                }
              />
            )}
          </>
        )}
      </Loaded>
    </ScreenBody>
  );
}

/**
 * Takes its two lists from the board type, so they can't drift apart from what the reader returns.
 */
interface JobsProps extends Pick<QuickBoard, 'jobs' | 'options'> {
  onToggle: (jobId: number, on: boolean) => void;
}

function Jobs({ jobs, options, onToggle }: JobsProps) {
  // The settings come as a list apart from the jobs, matched by listing id. A job without an entry
  // counts as off: with an entry for job 5 alone, job 6 shows as off, and pressing it asks for on.
  const isOn = (jobId: number) =>
    options.some(({ listing_id, quick_apply }) => listing_id === jobId && quick_apply);
  return (
    <Card>
      <Text weight="bold">وظائفك: التقديم السريع بلا سيرة</Text>
      <Text size={13} color={colors.ink2}>
        مناسب للحرفيين والسائقين والعمالة: يرسل المتقدم الاسم والهاتف والمنطقة والخبرة فقط.
      </Text>
      {jobs.map(({ id, title }) => (
        <Box key={id} style={ui.between}>
          <Text userContent style={styles.title}>
            {title}
          </Text>
          <Choice
            label={isOn(id) ? 'مفعّل' : say('متوقف', 'Off')}
            selected={isOn(id)}
            onPress={() => onToggle(id, !isOn(id))}
          />
        </Box>
      ))}
    </Card>
  );
}

/**
 * The title takes the remaining width, so a long one wraps instead of pushing the switch out of
 * the row.
 */
const styles = {
  title: { flex: 1 },
} as const;
