import { useIsFocused } from 'expo-router';
import { useState, type ComponentProps } from 'react';
import { Modal } from 'react-native';

/**
 * A `Modal` that survives navigation: Android hides it while another page is on top, and shows it again only
 * when a prop changes.
 */
export function PageModal(props: ComponentProps<typeof Modal>) {
  const inFront = useIsFocused();
  const [visit, setVisit] = useState({ inFront, number: 1 });
  // Counts how often the page has come to the front.
  if (visit.inFront !== inFront) {
    setVisit({ inFront, number: visit.number + Number(inFront) });
  }
  // The changed prop makes Android show the modal again.
  return <Modal {...props} testID={`visit ${visit.number}`} />;
}
