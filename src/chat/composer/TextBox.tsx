/*
 * Draws the message input with its buttons for attachments and photos. The text belongs to the
 * parent; only the focus is kept here, to colour the border of the surrounding box. While busy,
 * typing goes on and just the photo button is disabled.
 */
import ImageIcon from 'lucide-react-native/icons/image';
import Paperclip from 'lucide-react-native/icons/paperclip';
import { useState } from 'react';

import { IconButton } from '@/kit/controls/IconButton';
import { Box, Input } from '@/kit/look/primitives';
import { colors, fonts } from '@/kit/look/theme';
import { isEnglish } from '@/locale/language';
import { usePreferences } from '@/locale/preferences';
import { translate } from '@/locale/translate';
import { enterKeyProps } from '@/platform/enterKey';
import { LETTER_RISE } from '@/platform/fonts/rise';

import { inputAreaStyle } from './inputAreaStyle';

/**
 * The composer's props extend these and are passed on to the input. onEnter is kept out because
 * the composer supplies it itself.
 */
export interface TextBoxProps {
  /** The unsent text. */
  body: string;
  onChangeBody: (text: string) => void;
  /** True while nothing can be sent, for example because a photo is being sent. */
  busy: boolean;
  onAttach: () => void;
  /**
   * Without this there is no photo button.
   */
  onPickPhoto?: () => void;
}

/** The input for a message. Grows with its text, up to a few lines. */
export function TextBox({
  body,
  onChangeBody,
  busy,
  onAttach,
  onPickPhoto,
  onEnter,
}: TextBoxProps & { onEnter: () => void }) {
  const large = usePreferences((preferences) => preferences.largeText);
  const [focused, setFocused] = useState(false);
  // The photo button hides by the same trimmed check that the composer uses for its round button,
  // so it leaves when the microphone turns into the send button. Focus handlers come after the
  // spread Enter props and would win over handlers of the same name.
  return (
    <Box style={[inputAreaStyle, focused && styles.focused]}>
      <Input
        value={body}
        onChangeText={onChangeBody}
        placeholder={translate('اكتب رسالة')}
        placeholderTextColor={colors.ink3}
        accessibilityLabel={translate('اكتب رسالتك هنا')}
        maxLength={4000}
        multiline
        {...enterKeyProps(onEnter)}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={[styles.input, isEnglish() && styles.english, large && styles.large]}
      />
      <IconButton of={Paperclip} size={22} label="المرفقات والأدوات" onPress={onAttach} />
      {onPickPhoto && !body.trim() ? (
        <IconButton
          of={ImageIcon}
          size={22}
          label="إرسال صورة"
          disabled={busy}
          onPress={onPickPhoto}
        />
      ) : null}
    </Box>
  );
}

/**
 * One line of 25 and paddings of 20 give the minimum of 45; the maximum of 122 has room for four
 * lines. LETTER_RISE moves space from the bottom to the top without changing the sum: a rise of
 * 0.1 gives 12 and 8. Large text keeps the line height, so these limits hold for it too.
 */
const styles = {
  focused: { borderColor: colors.navy },
  input: {
    flex: 1,
    minHeight: 45,
    maxHeight: 122,
    paddingTop: 10 + 20 * LETTER_RISE,
    paddingBottom: 10 - 20 * LETTER_RISE,
    paddingHorizontal: 0,
    fontFamily: fonts.regular,
    fontSize: 16.5,
    lineHeight: 25,
    textAlign: 'right',
    textAlignVertical: 'top',
    color: colors.ink,
    // No outline: the box around the input shows the focus.
    outlineWidth: 0,
  },
  english: { textAlign: 'left' },
  large: { fontSize: 18.4 },
} as const;
