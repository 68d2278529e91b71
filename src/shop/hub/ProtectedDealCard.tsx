/*
 * Shows one protected deal and offers the steps that its status allows to the user's side of it.
 * While the money is held, a seller can report the shipment or cancel the sale. A buyer can
 * confirm receipt until the deal is delivered, and can complain even after that. These steps are
 * built by `commandOf` and run through the shared `commands`, whereas shipping by courier only
 * opens the escrow page with the deal's id.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { ProtectedDeal } from '@/core/wire/paymentsOverview';
import { Card } from '@/kit/content/Card';
import { Pill } from '@/kit/content/Pill';
import { Button } from '@/kit/controls/Button';
import { Field } from '@/kit/forms/Field';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { Box, Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { asWritten } from '@/lib/ltr';
import { joined } from '@/locale/joined';
import { say } from '@/locale/say';

import { egp } from '../amounts';
import { CommandButton } from './CommandButton';
import type { Commands } from './commands';
import { statusOf } from './statuses';

interface DealCardProps {
  deal: ProtectedDeal;
  /**
   * Needed together with the deal's own 'courier' delivery to offer courier shipping. The button
   * for reporting a shipment by hand is there in either case.
   */
  hasCourier: boolean;
  commands: Commands;
}

export function ProtectedDealCard({ deal, hasCourier, commands }: DealCardProps) {
  const router = useRouter();
  const { id, title, status, role, delivery } = deal;
  // As soon as the status leaves 'held', the seller has no more steps here, so a shipped deal
  // can't be cancelled from this card.
  const canShip = role === 'seller' && status === 'held';
  // 'delivered' is included for the complaint form. The button that confirms receipt excludes it
  // separately, as there is nothing left to confirm.
  const isOpenPurchase = role === 'buyer' && ['held', 'shipped', 'delivered'].includes(status);
  // Gives a `CommandButton` its two command props for one step of this deal.
  const propsOf = (step: string) => ({ commands, command: commandOf(id, step) });

  return (
    <Card gap={12} about={title}>
      <Box style={ui.between}>
        <Text userContent weight="bold" size={16} style={styles.title}>
          {title}
        </Text>
        <Pill {...statusOf(status)} />
      </Box>
      <Text userContent color={colors.ink2}>
        {factsOf(deal)}
      </Text>
      {canShip && delivery === 'courier' && hasCourier ? (
        <Button
          title={say('شحن عبر شركة الشحن', 'Ship by courier')}
          disabled={commands.busy}
          onPress={() => router.push({ pathname: '/escrow', params: { deal: id } })}
        />
      ) : null}
      {canShip ? (
        <>
          <CommandButton
            title="تم التسليم / الشحن"
            {...propsOf('shipped')}
            successText="أُبلغ المشتري."
          />
          <CommandButton
            outline
            title="اعتذار عن البيع ورد المبلغ"
            {...propsOf('cancel')}
            successText="أُلغيت الصفقة ورُد المبلغ للمشتري."
          />
        </>
      ) : null}
      {isOpenPurchase && status !== 'delivered' ? (
        <CommandButton
          title="استلمت المنتج وهو مطابق"
          {...propsOf('received')}
          successText="شكرًا! تم تأكيد الاستلام."
        />
      ) : null}
      {isOpenPurchase ? <Complaint deal={deal} commands={commands} /> : null}
    </Card>
  );
}

function Complaint({ deal, commands }: Pick<DealCardProps, 'deal' | 'commands'>) {
  const [reason, setReason] = useState('');
  // A return needs both the guarantee and a delivered deal. A guaranteed deal that is only shipped
  // leads to a dispute, and so does a delivered one without a guarantee. The same flag sets the
  // step, the field's label and the button's title, so that they agree.
  const isReturn = deal.guarantee && deal.status === 'delivered';
  // Changes with each letter typed, because the reason is part of the command.
  const command = commandOf(deal.id, isReturn ? 'return' : 'dispute', reason);
  const busy = commands.busyWith(command);
  // Blank text isn't worth keeping, and text that is being sent no longer counts as unsaved.
  useUnsaved(Boolean(reason.trim()) && !busy);

  async function complain(): Promise<void> {
    // Clears the text only after success. After a failure it stays in the field for another try.
    if (await commands.run(command, 'وصل طلبك لفريق تافريو وجُمّد المبلغ.')) setReason('');
  }

  // The form is locked during any command of the page, while the button shows as busy only for
  // this one. The reason needs ten characters without the spaces around it, so nine letters and a
  // space aren't enough.
  return (
    <Locked while={commands.busy}>
      <Field
        label={isReturn ? 'سبب الإرجاع' : 'اشرح المشكلة'}
        value={reason}
        onChangeText={setReason}
        multiline
        maxLength={1000}
        style={styles.reason}
      />
      <Button
        outline
        title={isReturn ? 'طلب إرجاع ضمن الضمان' : 'فتح نزاع'}
        busy={busy}
        disabled={reason.trim().length < 10}
        onPress={() => void complain()}
      />
    </Locked>
  );
}

/**
 * Steps without a reason send an empty one, so that all the commands have the same fields.
 */
const commandOf = (id: string, step: string, reason = '') => ({
  action: 'escrow.action',
  id,
  step,
  reason,
});

function factsOf({ role, seller_name, buyer_name, amount, guarantee }: ProtectedDeal): string {
  // `asWritten` keeps a Latin name in its place within the Arabic sentence.
  const otherParty =
    role === 'buyer' ? `البائع: ${asWritten(seller_name)}` : `المشتري: ${asWritten(buyer_name)}`;
  // Without a guarantee, the last entry is a falsy value and not a text, so `joined` has to accept
  // such entries.
  return joined([otherParty, egp(amount), guarantee && 'ضمان إرجاع 7 أيام']);
}

const styles = {
  title: { flex: 1 },
  reason: { minHeight: 76 },
} as const;
