/*
 * Offers the ways to reach the seller of a loaded listing: a chat button, ready messages that are
 * sent with one tap, and a phone number that may first have to be revealed. Nothing is sent from
 * here directly. Each press goes to the `contact` object that the caller passes in, and its
 * `pendingText` comes back to show which press is still in progress. The only state kept here is
 * whether the number has been revealed.
 */
import MessageCircle from 'lucide-react-native/icons/message-circle';
import Phone from 'lucide-react-native/icons/phone';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import { useState } from 'react';
import { ActivityIndicator } from 'react-native';

import type { ListingDetail } from '@/core/wire/listing';
import { Pill } from '@/kit/content/Pill';
import { Section } from '@/kit/content/Section';
import { ActionButton } from '@/kit/controls/ActionButton';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { translate } from '@/locale/translate';

import { phoneBeginning, quickMessages } from './model';
import type { Contact } from './useContact';

/**
 * All three components take these props, so the panel can hand its own on unchanged.
 */
interface ContactPanelProps {
  listing: ListingDetail;
  /**
   * Created once per page in `Listing` and also given to the bar at the bottom. Both places
   * therefore see the same `pendingText`, and a chat being opened from one is known to the other.
   */
  contact: Contact;
}

/** All ways to contact the seller, the safest first. */
export function ContactPanel({ listing, contact }: ContactPanelProps) {
  // A sale closes only the written way in: the chat button is disabled and the ready messages
  // disappear. The phone part below doesn't depend on it and stays.
  const isSold = listing.status === 'sold';
  return (
    <Section
      title="تواصل مع المعلن"
      hint={<Pill tone="green" icon={ShieldCheck} label="الأكثر أمانًا" />}
    >
      <ActionButton
        title="أرسل رسالة للبائع"
        icon={MessageCircle}
        busy={contact.pendingText === ''}
        disabled={isSold}
        onPress={() => contact.openChat()}
      />
      {isSold ? null : <QuickMessages listing={listing} contact={contact} />}
      <Box style={styles.note}>
        <Icon of={ShieldCheck} size={17} color={colors.ok} />
        <Text size={12} color={colors.ink2} style={styles.words}>
          المراسلة داخل تافريو تحمي رقمك وتحفظ تفاصيل الاتفاق، وتساعدنا على حمايتك عند أي بلاغ.
        </Text>
      </Box>
      {listing.contact_mode === 'chat' ? (
        <Text size={13} color={colors.ink2} style={styles.centred}>
          يفضّل المعلن التواصل عبر رسائل تافريو فقط.
        </Text>
      ) : null}
      {listing.phone || listing.whatsapp ? (
        <PhoneNumber key={listing.id} listing={listing} contact={contact} />
      ) : null}
    </Section>
  );
}

/**
 * The texts from `quickMessages` serve as label, React key and argument of `openChat`, so they
 * must differ from each other within one listing.
 */
function QuickMessages({ listing, contact }: ContactPanelProps) {
  // `pendingText` has three kinds of value. `null` means that nothing is being opened, `''` that
  // the chat is being opened without a ready message, and other text is the message being sent.
  // Compare with `null` and not for truthiness: with `''` all the chips must be disabled while the
  // spinner is on the main button.
  const { pendingText, openChat } = contact;
  // While one message is pending, its own chip shows the spinner and the others are disabled. With
  // messages A and B and `pendingText` A, chip A is busy and chip B can't be pressed.
  return (
    <>
      <Text size={13} color={colors.ink2}>
        أو ابدأ برسالة جاهزة بلمسة واحدة:
      </Text>
      <Box style={styles.chips}>
        {quickMessages(listing).map((text) => (
          <Tap
            key={text}
            userContent
            accessibilityLabel={`${translate('إرسال')}: ${translate(text)}`}
            disabled={pendingText !== null && pendingText !== text}
            busy={pendingText === text}
            onPress={() => openChat(text)}
            style={styles.chip}
          >
            {pendingText === text ? (
              <ActivityIndicator size="small" color={colors.navy} />
            ) : (
              <Icon of={MessageCircle} size={15} color={colors.navy} />
            )}
            <Text size={13} weight="medium" color={colors.navy}>
              {text}
            </Text>
          </Tap>
        ))}
      </Box>
    </>
  );
}

/**
 * The caller renders this if there is a phone or a WhatsApp number, so either may be missing here
 * and each is checked separately. The caller's `key` makes another listing start with its number
 * hidden again.
 */
function PhoneNumber({ listing: { phone, phone_display, whatsapp }, contact }: ContactPanelProps) {
  // Stays true if the number is shown from the start, which the live region below relies on.
  const [untapped, setUntapped] = useState(true);
  // Any value of `phone_display` other than 'shown', also a missing one, requires a tap first.
  // Until then only the result of `phoneBeginning` is visible, or no digits at all if there is
  // just a WhatsApp number.
  if (untapped && phone_display !== 'shown') {
    return (
      <Tap
        accessibilityLabel="إظهار رقم المعلن"
        onPress={() => setUntapped(false)}
        style={styles.hidden}
      >
        <Icon of={Phone} size={18} color={colors.navy} />
        <Text weight="bold" color={colors.navy}>
          إظهار الرقم
        </Text>
        {phone ? (
          <Text userContent color={colors.ink2} leftToRight>
            {phoneBeginning(phone)}
          </Text>
        ) : null}
      </Tap>
    );
  }
  // After a tap the live region is 'polite', so that a screen reader announces the number that has
  // replaced the button. A number that was visible from the start is not announced by itself.
  return (
    <>
      {phone ? (
        <Text
          userContent
          selectable
          accessibilityLiveRegion={untapped ? 'none' : 'polite'}
          weight="bold"
          size={16}
          leftToRight
          style={styles.centred}
        >
          {phone}
        </Text>
      ) : null}
      <Box style={styles.buttons}>
        {phone ? (
          <ActionButton
            flex={1}
            kind="outline"
            title="اتصال بالمعلن"
            icon={Phone}
            onPress={contact.call}
          />
        ) : null}
        {whatsapp ? (
          <ActionButton flex={1} kind="outline" title="واتساب" onPress={contact.openWhatsApp} />
        ) : null}
      </Box>
    </>
  );
}

/**
 * `as const` keeps values such as 'row' as literal types; as plain strings they would not fit the
 * style props.
 */
const styles = {
  words: { flex: 1 },
  centred: { textAlign: 'center' },
  note: { flexDirection: 'row', gap: 8 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    flexDirection: 'row',
    gap: 6,
    paddingHorizontal: 12,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: colors.light,
    backgroundColor: colors.lightSoft,
  },
  hidden: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: colors.line,
  },
  buttons: { flexDirection: 'row', gap: 10 },
} as const;
