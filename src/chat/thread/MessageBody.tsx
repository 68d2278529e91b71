/*
 * Renders the content of a chat bubble, with the view chosen by the message's kind. MessageBody
 * tries meetings and locations first, then photos and voice notes that have a file, then offers,
 * and ends with plain text. An answer to an offer goes to the server and then to onChanged. No
 * status is kept here, so a bubble changes only when its parent passes a changed message.
 */
import { Pressable } from 'react-native';

import { priceText } from '@/classifieds/prices';
import { Api } from '@/core/marketApi';
import { privateMediaSource } from '@/core/media';
import type { ChatMessage } from '@/core/wire/conversation';
import { RetryImage } from '@/kit/content/RetryImage';
import { Button } from '@/kit/controls/Button';
import { useAction } from '@/kit/data/useAction';
import { Box } from '@/kit/look/primitives';
import { compactLength } from '@/kit/look/scale';
import { Text } from '@/kit/look/Text';
import { entryOf } from '@/lib/collections';
import { translate } from '@/locale/translate';

import { AudioBubble } from './AudioBubble';
import { bubbleColors } from './bubbleColors';
import { isStructured, KIND_LABELS, offerStatusText } from './messageKinds';
import { StructuredBubble } from './StructuredBubble';

export interface BodyProps {
  message: ChatMessage;
  mine: boolean;
  /**
   * Needed to answer a meeting. An offer is answered by its message id alone.
   */
  convId: number;
  /** The listing's currency, used for offers. */
  currency: string;
  /** The photo's file on this phone, if the photo was sent from this screen. */
  photo?: string;
  /** Called after an offer or a meeting was answered. */
  onChanged: () => unknown;
  /**
   * Gets the plain uri, either the local file or `image_uri`, and not the result of
   * privateMediaSource.
   */
  onShowPhoto: (uri: string) => void;
  /** Buttons inside the bubble catch its presses, so they get this handler, too. */
  onLongPress?: () => void;
}

/** The content of a message, by its kind. A photo or voice note without its file is shown as text. */
export function MessageBody(props: BodyProps) {
  const { message, mine, convId, photo, onChanged, onLongPress } = props;
  // The local file comes first, so a photo sent from this screen keeps its source when the arrived
  // message brings its own `image_uri`.
  const picture = photo ?? message.image_uri;
  if (isStructured(message)) {
    return <StructuredBubble item={message} mine={mine} convId={convId} onChanged={onChanged} />;
  }
  if (message.kind === 'image' && picture) return <Photo {...props} uri={picture} />;
  if (message.kind === 'audio' && message.audio_uri) {
    return <AudioBubble uri={message.audio_uri} light={mine} onLongPress={onLongPress} />;
  }
  if (message.kind === 'offer') return <Offer {...props} />;
  // An empty body gives way to the label of the kind: an image with the body '' and no file shows
  // "صورة".
  return (
    <Text userContent={message.kind === 'text'} size={17} color={bubbleColors(mine).strong}>
      {message.body || entryOf(KIND_LABELS, message.kind)}
    </Text>
  );
}

function Photo({ message, mine, uri, onShowPhoto, onLongPress }: BodyProps & { uri: string }) {
  // The caption is outside the Pressable, so a tap on it doesn't open the photo. A body of nothing
  // but spaces counts as no caption, which avoids an empty line and its gap.
  return (
    <Box style={styles.lines}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={translate('عرض الصورة')}
        delayLongPress={400}
        onLongPress={onLongPress}
        onPress={() => onShowPhoto(uri)}
      >
        <RetryImage
          source={privateMediaSource(uri)}
          contentFit="cover"
          transition={120}
          style={styles.photo}
        />
      </Pressable>
      {message.body.trim() ? (
        <Text userContent size={16} color={bubbleColors(mine).strong}>
          {message.body}
        </Text>
      ) : null}
    </Box>
  );
}

function Offer({ message, mine, currency, onChanged }: BodyProps) {
  // A missing amount is shown as a price of 0.
  const { id, amount = 0, status } = message;
  const { strong, soft, good } = bubbleColors(mine);
  const { run, busy } = useAction({ alerts: true });
  const answer = (accept: boolean) => {
    // The order matters: onChanged must run after the server has the answer. If answerOffer fails,
    // onChanged is skipped.
    void run(async () => {
      await Api.answerOffer(id, accept);
      await onChanged();
    });
  };
  // The answer buttons are for the receiver only, and only while the status is 'pending'. Both
  // share one `busy`, as they belong to the same action.
  return (
    <Box style={styles.lines}>
      <Text size={17} weight="medium" color={strong}>
        {`عرض سعر: ${priceText({ price: amount, currency })}`}
      </Text>
      <Text size={12} color={status === 'accepted' ? good : soft}>
        {offerStatusText(status)}
      </Text>
      {!mine && status === 'pending' ? (
        <Box style={styles.answers}>
          <Box style={styles.answer}>
            <Button title="قبول" busy={busy} onPress={() => answer(true)} />
          </Box>
          <Box style={styles.answer}>
            <Button outline title="رفض" busy={busy} onPress={() => answer(false)} />
          </Box>
        </Box>
      ) : null}
    </Box>
  );
}

/**
 * Used for width and height, so photos of any shape become a square that "cover" fills by
 * cropping. It has to stand above `styles`, which reads it while the module loads.
 */
const photoSize = compactLength(220);

const styles = {
  lines: { gap: 8 },
  photo: {
    width: photoSize,
    height: photoSize,
    borderRadius: 14,
    backgroundColor: 'rgba(128,128,128,0.2)',
  },
  answers: { flexDirection: 'row', gap: 8 },
  answer: { flexGrow: 1, minWidth: 96 },
} as const;
