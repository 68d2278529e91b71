/*
 * Holds back the publishing screens until the session has a user and categories, and then renders
 * them with these values. Until then the waiting screen shows loading or an error with a way to
 * retry.
 */
import type { ReactNode } from 'react';

import { useSession } from '@/core/SessionProvider';
import type { CatalogMeta } from '@/core/wire/meta';
import type { SessionUser } from '@/core/wire/user';
import { AuthGate, ErrorState, Loading } from '@/kit/data/states';
import { useCheckVerified } from '@/kit/data/useCheckVerified';
import { Screen } from '@/kit/frames/Screen';

export interface Seller {
  user: SessionUser;
  /** True for a verified business account. */
  isBusiness: boolean;
  meta: CatalogMeta;
}

interface SellerGateProps {
  title: string;
  children: (seller: Seller) => ReactNode;
}

/** Waits for sign-in and categories. A later connection error doesn't close the form. */
export function SellerGate({ title, children }: SellerGateProps) {
  const user = useSession((session) => session.user);
  const meta = useSession((session) => session.meta);
  const error = useSession((session) => session.error);
  const reload = useSession((session) => session.reload);
  useCheckVerified();
  // An empty list of categories counts as not loaded yet. The session's error is looked at only in
  // this case, so a later one leaves the form mounted.
  if (!user || !meta.cats.length) {
    return <WaitingScreen title={title} error={error ?? ''} retry={reload} />;
  }
  // Computed on each render, so a verification that reaches the session also reaches the open
  // form.
  const isBusiness = user.account_type === 'business' && user.verified;
  return children({ user, isBusiness, meta });
}

interface WaitingScreenProps {
  title: string;
  error: string;
  retry: () => unknown;
}

export function WaitingScreen({ title, error, retry }: WaitingScreenProps) {
  return (
    <Screen title={title}>
      <AuthGate>{error ? <ErrorState error={error} retry={retry} /> : <Loading />}</AuthGate>
    </Screen>
  );
}
