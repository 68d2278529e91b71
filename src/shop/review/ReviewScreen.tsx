/*
 * Collects a buyer's ratings, fit, text and files for one product of an order and saves them as a
 * review. The order and product come from the route, and the rest is state in ReviewForm. Photos
 * and videos are uploaded as soon as they are picked, so the form holds only their paths. Adding a
 * file and publishing go through the same useAction, whose keys show what is running and keep
 * publishing disabled during an upload.
 */
import { useState } from 'react';

import { saveStudio } from '@/core/documents';
import { pickCatalogPhoto } from '@/core/privateFiles';
import { Stars } from '@/kit/content/Stars';
import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { Field } from '@/kit/forms/Field';
import { useAlertOnceLeft } from '@/kit/forms/useAlertOnceLeft';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { ScreenBody } from '@/kit/frames/Screen';
import { useLeave } from '@/kit/frames/useLeave';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { Box, Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { asWritten } from '@/lib/ltr';

import { MediaPicker } from './MediaPicker';
import { pickVideo } from './pickVideo';

const MAX_FILES = 6;
/**
 * Compared with the trimmed text, so spaces alone don't count.
 */
const MIN_LENGTH = 3;

/** The form for a buyer's review of a product and its seller. */
export function ReviewScreen() {
  const { title } = useRouteParams('title');
  return (
    <MemberScreen title={title ? `تقييم ${asWritten(title)}` : 'تقييم المنتج'} scroll={false}>
      <ReviewForm />
    </MemberScreen>
  );
}

function ReviewForm() {
  const leave = useLeave();
  const { order, product } = useRouteParams('order', 'product');
  // Both ratings start at 5 and are sent as they stand if the buyer doesn't touch them.
  const [productRating, rateProduct] = useState(5);
  const [sellerRating, rateSeller] = useState(5);
  // The empty string is the "does not apply" choice, and publish leaves the fit out in that case.
  const [fit, setFit] = useState('');
  const [body, setBody] = useState('');
  const [media, setMedia] = useState<readonly string[]>([]);
  // Undefined means that no video is uploading and hides the progress bar; 0 would show an empty
  // one.
  const [progress, setProgress] = useState<number>();
  const { run, busyWith, error } = useAction();
  const alertOnceLeft = useAlertOnceLeft();

  // Runs a picker under its key and appends the resulting path. A null path, from a closed picker,
  // changes nothing.
  const add = (key: 'photo' | 'video', pick: () => Promise<string | null>) =>
    void run(key, async () => {
      const path = await pick();
      // The update starts from the current list, because files may have been removed while this
      // one was uploading. The Set drops a path that is already there, which keeps the tile keys
      // unique, and the slice cuts off a seventh file.
      if (path) setMedia((files) => [...new Set([...files, path])].slice(0, MAX_FILES));
    });
  // The progress is cleared on success, cancellation and failure alike, so the bar can't remain
  // after the upload has ended.
  const addVideo = () =>
    add('video', () => pickVideo(setProgress).finally(() => setProgress(undefined)));

  async function publish() {
    const review = {
      order,
      product,
      productRating,
      sellerRating,
      body,
      fit: fit || undefined,
      media,
    };
    await run(
      'publish',
      alertOnceLeft(async () => {
        // The screen is left only once the save succeeds. If it fails, leave is skipped and the
        // form keeps its content for another attempt.
        await saveStudio('review.create', review);
        leave();
      }),
    );
  }

  const publishing = busyWith('publish');
  // Text or files count as unsaved work; changed ratings or a fit alone don't. The flag is off
  // during publishing, so the review being sent isn't treated as unsaved when the form leaves.
  useUnsaved(Boolean(body || media.length) && !publishing);
  return (
    <ScreenBody
      footer={
        <>
          <Feedback error={error} />
          <Button
            title="نشر التقييم"
            busy={publishing}
            // Files that are still uploading would be missing from the review.
            disabled={body.trim().length < MIN_LENGTH || busyWith('video') || busyWith('photo')}
            onPress={() => void publish()}
          />
        </>
      }
    >
      <Locked while={publishing}>
        <Rating label="جودة المنتج" value={productRating} onChange={rateProduct} />
        <Rating label="تجربة البائع" value={sellerRating} onChange={rateSeller} />
        <Choices
          label="المقاس (للملابس والأحذية والأثاث)"
          value={fit}
          items={FIT_ITEMS}
          onChange={setFit}
        />
        <Field multiline label="تجربتك" maxLength={1000} value={body} onChangeText={setBody} />
        <MediaPicker
          media={media}
          progress={progress}
          filesLeft={MAX_FILES - media.length}
          busyWith={busyWith}
          onAddPhoto={() => add('photo', pickCatalogPhoto)}
          onAddVideo={addVideo}
          onRemove={(path) => setMedia((files) => files.filter((file) => file !== path))}
        />
      </Locked>
    </ScreenBody>
  );
}

interface RatingProps {
  label: string;
  value: number;
  onChange: (value: number) => void;
}

function Rating({ label, value, onChange }: RatingProps) {
  return (
    <Box>
      <Text weight="bold">{label}</Text>
      <Stars label={label} value={value} onChange={onChange} />
    </Box>
  );
}

/**
 * The values go to the server as strings, so 'true' here is a size that fits and not a boolean.
 */
const FIT_ITEMS = [
  { value: '', label: 'لا ينطبق' },
  { value: 'small', label: 'أصغر من المتوقع' },
  { value: 'true', label: 'مضبوط' },
  { value: 'large', label: 'أكبر من المتوقع' },
];
