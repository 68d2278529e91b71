export type AccountType = 'individual' | 'business';

/** The signed-in user, as "/api/m/me" tells it. */
export interface SessionUser {
  id: number;
  name: string;
  phone: string;
  account_type: AccountType;
  business_name: string | null;
  city_id: number | null;
  verified: boolean;
  avatar: string | null;
  created_at: string;
}

export interface SignedIn {
  token: string;
  user: SessionUser;
}
