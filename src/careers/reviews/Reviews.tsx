/*
 * Chooses whose reviews to show and passes that id to `CompanyReviews`, with a button to the
 * employer's page above it. Without any id it shows a hint on how to find an employer.
 */
import { useRouter } from 'expo-router';
import Building2 from 'lucide-react-native/icons/building-2';

import { useSession } from '@/core/SessionProvider';
import { Button } from '@/kit/controls/Button';
import { Empty } from '@/kit/data/states';
import { ScreenBody } from '@/kit/frames/Screen';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { CompanyReviews } from './CompanyReviews';

/** The reviews of the employer in the address, or else of the user. */
export function Reviews() {
  const router = useRouter();
  const userId = useSession((session) => session.user?.id);
  // A missing or non-numeric parameter becomes NaN and an empty one 0. Both are falsy, so the next
  // line falls back to the user's own id.
  const linkedEmployerId = Number(useRouteParams('employer').employer);
  // With 42 in the address the result is 42, even for a signed-in user. A guest without a
  // parameter gets undefined and sees the empty state.
  const employerId = linkedEmployerId || userId;
  return (
    <ScreenBody>
      {employerId ? (
        <>
          {linkedEmployerId ? null : <Text color={colors.ink2}>{FIND_EMPLOYER}</Text>}
          <Button
            outline
            title="ملف جهة العمل ووظائفها"
            onPress={() =>
              router.push({ pathname: '/employer', params: { owner: String(employerId) } })
            }
          />
          <CompanyReviews employerId={employerId} />
        </>
      ) : (
        <Empty glyph={Building2} title={FIND_EMPLOYER} />
      )}
    </ScreenBody>
  );
}

const FIND_EMPLOYER = 'افتح صفحة جهة العمل من إعلان وظيفة لقراءة تقييماتها.';
