/*
 * Sends the seller's pickup address to book a courier, then swaps the form for a confirmation with
 * the tracking number. `tracking` is the one state that separates the two views. If the courier
 * isn't available, the seller is told to hand the item over in person.
 */
import { useRouter } from 'expo-router';
import Truck from 'lucide-react-native/icons/truck';
import { useState } from 'react';

import { useCapabilities } from '@/core/capabilities';
import { Pay } from '@/core/payApi';
import { readShipmentReply } from '@/core/wire/payments';
import { Button } from '@/kit/controls/Button';
import { Empty, Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { Field } from '@/kit/forms/Field';
import { useAlertOnceLeft } from '@/kit/forms/useAlertOnceLeft';
import { ScreenBody } from '@/kit/frames/Screen';
import { Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

/** The form in which a seller books the courier for a protected deal. */
export function ShipDeal({ dealId }: { dealId: string }) {
  const router = useRouter();
  const { courier } = useCapabilities();
  const [pickupAddress, setPickupAddress] = useState('');
  const [city, setCity] = useState('');
  // Empty means that nothing has been booked yet, so after a booking it must never be empty.
  const [tracking, setTracking] = useState('');
  const { run, busy, error } = useAction();
  const alertOnceLeft = useAlertOnceLeft();

  // Stands after the hooks, because React needs the same hooks in each render.
  if (!courier) {
    return (
      <Empty
        glyph={Truck}
        title="الشحن عبر شركة الشحن غير مفعّل بعد"
        message="سلّم المنتج للمشتري يدويًا ثم اضغط «تم التسليم» من «صفقاتي المحمية»."
      />
    );
  }

  // If the command fails, `tracking` stays empty and the form remains, with the error in its
  // footer and the address still filled in.
  async function ship(): Promise<void> {
    const order = { id: dealId, pickupAddress, city };
    const reply = readShipmentReply(await Pay.command({ action: 'shipment.escrow', ...order }));
    // `||` also replaces an empty tracking number. With `??` an empty one would be stored, and the
    // form would invite a second booking.
    setTracking(reply.shipment?.tracking || '—');
  }

  if (tracking) {
    return (
      <Empty
        glyph={Truck}
        title={`أُنشئت الشحنة — رقم التتبع: ${tracking}`}
        action={
          <Button title="رجوع لصفقاتي" onPress={() => router.replace('/payments?tab=deals')} />
        }
      />
    );
  }
  // Only the address is required, with 8 characters after trimming; the city may stay empty.
  return (
    <ScreenBody
      footer={
        <>
          <Feedback error={error} />
          <Button
            title="أوافق — أنشئ الشحنة"
            busy={busy}
            disabled={pickupAddress.trim().length < 8}
            onPress={() => void run(alertOnceLeft(ship))}
          />
        </>
      }
    >
      <Text color={colors.ink2}>
        اختار المشتري الشحن عبر شركة الشحن. بموافقتك تُنشأ بوليصة شحن ويأتي المندوب لاستلام المنتج
        منك، ويُتابع الطرفان التتبع.
      </Text>
      <Locked while={busy}>
        <Field
          label="عنوان الاستلام منك بالتفصيل"
          value={pickupAddress}
          onChangeText={setPickupAddress}
          multiline
          maxLength={300}
        />
        <Field label="مدينة المشتري (للتوجيه)" value={city} onChangeText={setCity} maxLength={60} />
      </Locked>
    </ScreenBody>
  );
}
