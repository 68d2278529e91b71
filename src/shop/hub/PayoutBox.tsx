/*
 * Renders the form for the payout account, with buttons to save it, to request a payout and to
 * share a CSV statement. Saving and requesting go through the shared `commands`, where `busyWith`
 * takes the same command that `run` gets, while sharing has its own `useAction`. The fields start
 * from the profile in `earnings`, except the number, which starts empty. Edits are compared with
 * both the server's profile and the last successful save. The result feeds the unsaved-changes
 * hook and decides whether a payout request must be confirmed first.
 */
import { useState } from 'react';

import { Pay } from '@/core/payApi';
import { shareFile } from '@/core/privateFiles';
import { readStatement, type PaymentsOverview } from '@/core/wire/paymentsOverview';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { useAction } from '@/kit/data/useAction';
import { Field } from '@/kit/forms/Field';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { confirm } from '@/kit/frames/Alert';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { asciiDigits } from '@/lib/digits';
import { asWritten, ltr } from '@/lib/ltr';
import { normalizePhone } from '@/locale/phones';

import { egp } from '../amounts';
import type { Commands } from './commands';

interface PayoutBoxProps {
  earnings: PaymentsOverview['earnings'];
  commands: Commands;
}

/** The account that earnings are paid to, and the button that requests a payout. */
export function PayoutBox({ earnings, commands }: PayoutBoxProps) {
  // `profile` is missing until an account exists, and the payout button stays disabled without it.
  // `payoutMin` is compared directly with `balances.available`, so both must be in the same unit:
  // with a minimum of 10000, a balance of 9999 disables the button and 10000 enables it.
  const { balances, payoutMin, profile } = earnings;
  const [method, setMethod] = useState(profile?.method ?? 'mobile_wallet');
  const [holder, setHolder] = useState(profile?.holder ?? '');
  // Unlike the other fields, this one isn't filled from the profile. The save button needs a
  // number, so it has to be typed again even to change only the holder's name.
  const [destination, setDestination] = useState('');
  const [bank, setBank] = useState(profile?.bank ?? '');
  // Rebuilt from the fields on each render, this is both the command that saves the account and
  // the snapshot that is kept after a save. `bank` keeps its text while another method is chosen,
  // although its field is hidden then.
  const account = { action: 'payout.profile', method, holder, destination, bank };
  /** The fields as first shown or last saved. The server may return only the last digits of the number. */
  const [savedAccount, setSavedAccount] = useState(account);
  const shareAction = useAction({ alerts: true });

  const savedNumber = profile?.destination ?? '';
  // Two saved forms are needed. After a save, the profile may hold only the number's last digits,
  // and then the typed number matches just the second entry. After a fresh start, the second entry
  // is empty and only the profile's number can match.
  const savedNumbers = [savedNumber, savedAccount.destination].map(normalized);
  // An empty field means that the saved number stays, so it doesn't count as a change.
  const isNewNumber =
    normalized(destination) !== '' && !savedNumbers.includes(normalized(destination));
  // Spaces at either end are ignored, so adding one after the holder's name isn't a change.
  const isNewName =
    holder.trim() !== savedAccount.holder.trim() || bank.trim() !== savedAccount.bank.trim();
  // While this same account is being saved, it doesn't count as unsaved.
  useUnsaved((isNewNumber || isNewName) && !commands.busyWith(account));

  async function saveAccount(): Promise<void> {
    // Stores the account as it was when the button was pressed, so anything typed during the
    // request still counts as unsaved. A failed save leaves the old snapshot, and the edits stay
    // marked as changes.
    if (await commands.run(account, 'حُفظ حساب الصرف.')) setSavedAccount(account);
  }

  async function requestPayout(): Promise<void> {
    // Shows the number from the server's profile and not the typed one, because the payout command
    // carries no account and the typed number has no effect until it is saved.
    const question = `تُرسل الأرباح إلى الحساب المحفوظ ${ltr(savedNumber)}، لا إلى المكتوب في الخانة.`;
    // A seller who corrected the number but didn't save it would wait for the money in vain.
    if (isNewNumber && !(await confirm('حساب الصرف لم يُحفظ', question))) return;
    await commands.run(PAYOUT_REQUEST, 'أُرسل طلب الصرف لفريق المالية.');
  }

  function shareStatement(): Promise<void> {
    // The promise itself is passed on, not the finished text, so `shareFile` is called before the
    // statement arrives. A failed request or an unreadable reply reaches it as a rejection.
    const csv = Pay.statement().then((reply) => readStatement(reply).csv);
    // Sign-out deletes the files whose names begin with "tavrio-export".
    return shareFile(`tavrio-export-${Date.now()}.csv`, csv, 'text/csv');
  }

  return (
    <Section title="حساب الصرف">
      {profile ? (
        <Text color={colors.ink2}>
          {`الحالي: ${asWritten(profile.holder)} — ${ltr(profile.destination)}`}
        </Text>
      ) : null}
      <Choices asGrid value={method} items={METHODS} onChange={setMethod} />
      <Field label="اسم صاحب الحساب" value={holder} onChangeText={setHolder} maxLength={100} />
      <Field
        label={METHODS.find(({ value }) => value === method)?.field ?? 'رقم المحفظة'}
        value={destination}
        // Copied numbers may contain invisible direction marks, which `asciiDigits` removes.
        onChangeText={(text) => setDestination(asciiDigits(text))}
        autoCapitalize="none"
        autoCorrect={false}
        maxLength={40}
      />
      {method === 'bank' ? (
        <Field label="اسم البنك" value={bank} onChangeText={setBank} maxLength={80} />
      ) : null}
      <Button
        outline
        title="حفظ حساب الصرف"
        busy={commands.busyWith(account)}
        disabled={!holder.trim() || !destination.trim()}
        onPress={() => void saveAccount()}
      />
      <Button
        title={`اطلب صرف ${egp(balances.available)}`}
        busy={commands.busyWith(PAYOUT_REQUEST)}
        disabled={!profile || balances.available < payoutMin}
        onPress={() => void requestPayout()}
      />
      <Text size={12} color={colors.ink2}>{`أقل مبلغ للصرف ${egp(payoutMin)}.`}</Text>
      <Button
        outline
        title="مشاركة كشف الحساب والرسوم (CSV)"
        busy={shareAction.busy}
        onPress={() => void shareAction.run(shareStatement)}
      />
    </Section>
  );
}

/**
 * Sent by `run` and also given to `busyWith`, so the button shows as busy for exactly this
 * command. It may stand below the component because it is read only on rendering, when the module
 * has already been evaluated.
 */
const PAYOUT_REQUEST = { action: 'payout.request', amount: 'all' };

/** Normalizes an account number, so that different spellings of it compare as equal. */
const normalized = (account: string) =>
  normalizePhone(account) || account.replace(/\s/g, '').toUpperCase();

/**
 * `value` is sent to the server, `label` names the choice and `field` becomes the label of the
 * number field. The form compares with 'bank' to show the bank's name, so that value must change
 * in both places.
 */
const METHODS = [
  { value: 'mobile_wallet', label: 'محفظة موبايل', field: 'رقم المحفظة' },
  { value: 'instapay', label: 'إنستاباي', field: 'عنوان إنستاباي أو الرقم' },
  { value: 'bank', label: 'حساب بنكي IBAN', field: 'رقم IBAN' },
];
