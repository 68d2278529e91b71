import { useIsFocused } from 'expo-router';
import { useState, type ComponentProps } from 'react';
import { Modal } from 'react-native';

/**
 * A window over the page. Android closes it while another page covers this one, as one that a link opens,
 * and opens it again only once a property of it changes.
 */
export function PageModal(props: ComponentProps<typeof Modal>) {
  const inFront = useIsFocused();
  const [visit, setVisit] = useState({ inFront, number: 1 });
  if (visit.inFront !== inFront) {
    setVisit({ inFront, number: visit.number + Number(inFront) });
  }
  return <Modal {...props} testID={`visit ${visit.number}`} />;
}
