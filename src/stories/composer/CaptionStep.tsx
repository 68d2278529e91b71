/*
 * Draws the third step of the story form, an optional caption with a counter below it. The text
 * lives in the draft, so the step keeps no state and each keystroke goes through `setCaption`.
 */
import { Field } from '@/kit/forms/Field';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { Step, Tip } from './Step';
import { CAPTION_MAX, type StoryDraft } from './useStoryDraft';

/**
 * The counter turns red when the limit is reached, not only beyond it, because the field accepts
 * no more from there on. It uses `length`, by which many emoji count as two.
 */
export function CaptionStep({ draft: { caption, setCaption } }: { draft: StoryDraft }) {
  return (
    <Step number={3} title="وصف قصير" note="اختياري">
      <Field
        value={caption}
        onChangeText={setCaption}
        placeholder="مثال: خصم 20٪ لآخر الأسبوع"
        returnKeyType="done"
        maxLength={CAPTION_MAX}
      />
      <Text
        userContent
        size={11}
        color={caption.length >= CAPTION_MAX ? colors.red : colors.ink2}
        style={styles.count}
      >
        {`${caption.length}/${CAPTION_MAX}`}
      </Text>
      <Tip text="الكلمات القليلة أقوى. وإن كان إعلانك مصممًا على صورة (فيها العرض والسعر)، فلا تكتب وصفًا إضافيًا؛ اتركه فارغًا لتفادي التكدّس وإبراز الاحترافية." />
    </Step>
  );
}

/**
 * The negative margin draws the counter closer to the field it belongs to.
 */
const styles = { count: { alignSelf: 'flex-end', marginTop: -6 } } as const;
