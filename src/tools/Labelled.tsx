import { Picker } from '@/kit/Picker';
import { Box } from '@/kit/primitives';
import { Text } from '@/kit/Text';

interface LabelledProps {
  label: string;
  value: string;
  items: readonly { value: string; label: string }[];
  onChange: (value: string) => void;
}

/** A picker with its name above it: with "all of them" chosen, the field alone wouldn't say of what. */
export function Labelled(props: LabelledProps) {
  return (
    <Box style={styles.column}>
      <Text weight="medium">{props.label}</Text>
      <Picker {...props} />
    </Box>
  );
}

const styles = { column: { gap: 6 } } as const;
