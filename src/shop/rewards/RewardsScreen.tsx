/*
 * Puts the shopper's points, daily rewards, invitation, groups and requests on one page. One
 * shopper object from useShopper carries the profile, the error and the notice, and the sections
 * act through it, so their results meet in the shared footer. The group code of the route goes
 * both to the hook that joins automatically and to the Groups section.
 */
import { useEffect, useEffectEvent, useRef } from 'react';

import { readJoinedGroup, type ShopperProfile } from '@/core/wire/shopper';
import { Feedback, Loaded } from '@/kit/data/states';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { ScreenBody } from '@/kit/frames/Screen';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { useShopper, type Shopper } from '../useShopper';
import { Daily } from './Daily';
import { Groups } from './Groups';
import { Invitation } from './Invitation';
import { PointsCard, PointsLedger } from './Points';
import { Samples, TradeIns } from './Requests';

/** The shopper's points, and the ways to earn more. */
export function RewardsScreen() {
  return (
    <MemberScreen title="نقاطي ومكافآتي" scroll={false}>
      <Rewards />
    </MemberScreen>
  );
}

/**
 * The auto-join hook is called here, above Loaded, so its memory of the tried code survives when
 * Content is mounted again.
 */
function Rewards() {
  const shopper = useShopper();
  const { error, notice, profile } = shopper;
  const { join: groupCode = '' } = useRouteParams('join');
  useAutoJoin(groupCode, shopper);

  // Content has the group code as its key: a new link mounts it afresh, and state inside the
  // sections starts from the new code.
  return (
    // The footer shows the results, because it is visible at any scroll position.
    <ScreenBody footer={error || notice ? <Feedback error={error} notice={notice} /> : null}>
      <Loaded of={profile}>
        {(data) => (
          <Content key={groupCode} profile={data} shopper={shopper} groupCode={groupCode} />
        )}
      </Loaded>
    </ScreenBody>
  );
}

interface ContentProps {
  profile: ShopperProfile;
  shopper: Shopper;
  groupCode: string;
}

const Content = ({ profile, shopper, groupCode }: ContentProps) => (
  <>
    <PointsCard balance={profile.points.balance} />
    <Daily engage={profile.engage} shopper={shopper} />
    <Invitation referral={profile.referral} shopper={shopper} />
    <Groups groups={profile.groups} shopper={shopper} code={groupCode} />
    <Samples samples={profile.samples} shopper={shopper} />
    <TradeIns tradeins={profile.tradeins} />
    <PointsLedger ledger={profile.points.ledger} />
    <Text size={12} color={colors.ink2}>
      النقاط مكافأة ولاء بلا قيمة نقدية، ويجوز سحب نقاط الطلبات المستردة.
    </Text>
  </>
);

/** Joins the group whose invitation link opened this page, once. The button can repeat a failed try. */
function useAutoJoin(groupCode: string, shopper: Shopper): void {
  // A ref remembers the last code without causing a render. A different code is tried again.
  const triedCode = useRef('');
  const ready = shopper.profile.data !== null;
  // The effect event reads the current shopper, so the shopper need not be a dependency that
  // starts the effect again.
  const join = useEffectEvent(() => {
    if (!groupCode || !ready || triedCode.current === groupCode) return;
    // Marked before the request goes out, so neither a failed reply nor a reloaded profile sends a
    // second join.
    triedCode.current = groupCode;
    void shopper.act('group.join', { id: groupCode }, (reply) => {
      const { unlocked, joined, needed } = readJoinedGroup(reply);
      return unlocked ? 'انضممت وفُتح سعر المجموعة للجميع.' : `انضممت؛ ${joined} من ${needed}.`;
    });
  });
  // Runs again when the profile first arrives, because a join before that is skipped.
  useEffect(() => void join(), [groupCode, ready]);
}
