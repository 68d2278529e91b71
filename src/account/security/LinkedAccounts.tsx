/*
 * Lists the providers linked to this account with a button to unlink each, then a button for each
 * available provider that isn't linked yet. The provider's id names its action in useAction, so
 * the busy state can be asked for row by row, while one error message serves the whole card.
 */
import Link from 'lucide-react-native/icons/link-2';
import UserRound from 'lucide-react-native/icons/user-round';

import { Comms } from '@/core/accountApi';
import type { SecurityOverview } from '@/core/wire/security';
import { SOCIAL_LABEL } from '@/core/wire/signIn';
import { Button } from '@/kit/controls/Button';
import { Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';

import { startSocial } from '../social/attempt';
import { PROVIDER_MARKS } from '../social/providerMarks';
import { SecurityCard, SecurityLine } from './SecurityCard';

interface LinkedAccountsProps extends Readonly<SecurityOverview['social']> {
  onChange: () => Promise<void>;
}

/** Accounts at other providers that can sign in to this one. */
export function LinkedAccounts({ available, linked, onChange }: LinkedAccountsProps) {
  const { run, busyWith, error } = useAction();
  // With a and b available and a linked, only b remains. A linked provider that is no longer
  // available still has its row above, so it can be unlinked.
  const unlinked = available.filter((id) => !linked.some(({ provider }) => provider === id));
  // With nothing to link or unlink, the card would be an empty frame.
  if (!unlinked.length && !linked.length) return null;

  // onChange runs only after the server has unlinked the provider. If that fails, the row stays
  // and the error is shown.
  const unlink = (provider: string) =>
    run(provider, () => Comms.socialUnlink(provider).then(onChange));

  return (
    <SecurityCard title="الحسابات المرتبطة" Icon={Link} text="سجّل الدخول بحساب لديك بالفعل.">
      {linked.map(({ provider, email }) => (
        <SecurityLine
          key={provider}
          title={labelOf(provider)}
          Icon={PROVIDER_MARKS[provider] ?? UserRound}
          tone="green"
          value={email}
          action={{
            title: 'فك الربط',
            label: `فك ربط ${labelOf(provider)}`,
            busy: busyWith(provider),
            onPress: () => void unlink(provider),
          }}
        />
      ))}
      {unlinked.map((provider) => (
        <Button
          key={provider}
          outline
          title={`ربط ${labelOf(provider)}`}
          busy={busyWith(provider)}
          onPress={() => void run(provider, () => startSocial(provider, 'link'))}
        />
      ))}
      <Feedback error={error} />
    </SecurityCard>
  );
}

/**
 * A provider without a label is shown by its id.
 */
const labelOf = (provider: string) => SOCIAL_LABEL[provider] ?? provider;
