import { useRouter } from 'expo-router';
import Building2 from 'lucide-react-native/icons/building-2';

import { useSession } from '@/core/SessionProvider';
import { Button } from '@/kit/Button';
import { ScreenBody } from '@/kit/Screen';
import { Empty } from '@/kit/states';
import { useRouteParams } from '@/kit/useRouteParams';

import { CompanyReviews } from './CompanyReviews';

/** What employees say of the employer that the address names, else of the user. */
export function Reviews() {
  const router = useRouter();
  const user = useSession((session) => session.user?.id);
  const employer = Number(useRouteParams('employer').employer) || user;
  return (
    <ScreenBody>
      {employer ? (
        <>
          <Button
            outline
            title="ملف جهة العمل ووظائفها"
            onPress={() =>
              router.push({ pathname: '/employer', params: { owner: String(employer) } })
            }
          />
          <CompanyReviews employer={employer} />
        </>
      ) : (
        <Empty glyph={Building2} title="افتح صفحة جهة العمل من إعلان وظيفة لقراءة تقييماتها." />
      )}
    </ScreenBody>
  );
}
