/*
 * Loads the quick-application settings of a job and shows the owner a switch for them, or a
 * visitor the application form. The loaded info is the only state that both share: the switch
 * replaces it with the server's reply, and a sent application sets `applied` in it. The button for
 * employer reviews needs none of this data and is drawn after a short wait even if the request is
 * still open.
 */
import { useRouter } from 'expo-router';
import MessagesSquare from 'lucide-react-native/icons/messages-square';

import { vtGet, vtSet } from '@/core/topics';
import type { ListingDetail } from '@/core/wire/listing';
import { readQuickApplyInfo, type QuickApplyInfo } from '@/core/wire/talent';
import { Section } from '@/kit/content/Section';
import { ActionButton } from '@/kit/controls/ActionButton';
import { Choice } from '@/kit/controls/Choice';
import { Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { useResource } from '@/kit/data/useResource';
import { useShortWait } from '@/kit/data/useShortWait';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { QuickApply } from './QuickApply';

/** Applications without a CV, and a link to reviews of the employer. */
export function JobTools({ listing, mine }: { listing: ListingDetail; mine: boolean }) {
  // A listing without a `user_id` gets no reviews button, because the route needs the employer's
  // id.
  const { id, status, user_id: employerId } = listing;
  const router = useRouter();
  const jobInfo = useResource(
    async () => readQuickApplyInfo(await vtGet('talent', 'job', { listing: id })),
    [id],
  );
  const { data: info, setData } = jobInfo;
  // Holds everything back briefly, so that the reviews button doesn't appear first and then get
  // pushed down by the section above it. After the wait `info` can still be undefined, which is
  // why the sections below check it.
  if (useShortWait(jobInfo)) return null;
  return (
    <>
      {info && mine ? <QuickApplySwitch listingId={id} info={info} onChange={setData} /> : null}
      {info?.quickApply && !mine && status === 'active' ? (
        <QuickApply
          listingId={id}
          applied={info.applied}
          onApplied={() => setData((info) => info && { ...info, applied: true })}
        />
      ) : null}
      {employerId ? (
        <ActionButton
          kind="outline"
          title="تقييمات الموظفين لجهة العمل"
          icon={MessagesSquare}
          onPress={() =>
            router.push({
              pathname: '/careers',
              params: { section: 'reviews', employer: String(employerId) },
            })
          }
        />
      ) : null}
    </>
  );
}

interface QuickApplySwitchProps {
  listingId: number;
  info: QuickApplyInfo;
  /**
   * Receives the info as the server returned it. The switch keeps no copy, so its label changes
   * only when the parent passes the new info back down.
   */
  onChange: (info: QuickApplyInfo) => void;
}

function QuickApplySwitch({ listingId, info, onChange }: QuickApplySwitchProps) {
  // Without a count in the info, the button's title shows (0).
  const { quickApply, count = 0 } = info;
  const router = useRouter();
  const { run, error } = useAction();
  // Asks for the opposite of the value last received, then shows what the server answered, not
  // what was asked for. If the request fails, `onChange` isn't reached and the switch stays as it
  // was.
  const toggle = async () =>
    onChange(
      readQuickApplyInfo(
        await vtSet('talent', 'job.options', { listing: listingId, quickApply: !quickApply }),
      ),
    );
  return (
    <Section title="التقديم السريع بلا سيرة">
      <Text color={colors.ink2}>
        للحرفيين والسائقين والعمالة: الاسم والهاتف والمنطقة والخبرة فقط.
      </Text>
      <Box style={styles.start}>
        <Choice
          label={quickApply ? 'مفعّل — اضغط للإيقاف' : 'متوقف — اضغط للتفعيل'}
          selected={quickApply}
          onPress={() => void run(toggle)}
        />
      </Box>
      <ActionButton
        kind="outline"
        title={`الطلبات السريعة (${count})`}
        onPress={() =>
          router.push({
            pathname: '/careers',
            params: { section: 'quick', listing: String(listingId) },
          })
        }
      />
      <Feedback error={error} />
    </Section>
  );
}

const styles = { start: { alignItems: 'flex-start' } } as const;
