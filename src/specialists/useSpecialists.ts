import { specialists } from '@/core/documents';
import { useSession } from '@/core/SessionProvider';
import type { SpecialistsState } from '@/core/wire/specialists/document';
import { useDocument, type LiveDocument } from '@/kit/useDocument';

/** The member's specialist document. Only within `AuthGate`: guests have none. */
export function useSpecialists(): LiveDocument<SpecialistsState> {
  const user = useSession((session) => session.user?.id);
  return useDocument(specialists, [user]);
}
