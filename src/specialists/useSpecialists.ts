import { specialists } from '@/core/documents';
import { useDocument } from '@/kit/data/useDocument';

/** Loads the member's specialists document. Use it only within `AuthGate`, since guests have none. */
export const useSpecialists = () => useDocument(specialists);
