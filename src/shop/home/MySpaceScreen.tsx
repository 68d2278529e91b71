/*
 * Loads the shopper's profile once and hands it to the room and device sections.
 */
import { Feedback, Loaded } from '@/kit/data/states';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { ScreenBody } from '@/kit/frames/Screen';

import { useShopper } from '../useShopper';
import { MyDevices } from './MyDevices';
import { Rooms } from './Rooms';

/** The shopper's rooms and devices. Product pages use them to tell whether a product fits. */
export function MySpaceScreen() {
  return (
    <MemberScreen title="غرفي وأجهزتي" scroll={false}>
      <MySpace />
    </MemberScreen>
  );
}

function MySpace() {
  // Both sections share this one instance. An action that fails in either of them sets the same
  // `error`, which the footer shows even while the profile isn't loaded.
  const shopper = useShopper();
  return (
    <ScreenBody footer={shopper.error ? <Feedback error={shopper.error} /> : null}>
      <Loaded of={shopper.profile}>
        {({ rooms, devices }) => (
          <>
            <Rooms rooms={rooms} shopper={shopper} />
            <MyDevices devices={devices} shopper={shopper} />
          </>
        )}
      </Loaded>
    </ScreenBody>
  );
}
