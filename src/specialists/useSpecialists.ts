import { specialists } from '@/core/documents';
import { useDocument } from '@/kit/data/useDocument';

/** The member's specialist document. Only within `AuthGate`: guests have none. */
export const useSpecialists = () => useDocument(specialists);
