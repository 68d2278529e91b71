/*
 * Feeds invented touches to the gesture handlers and checks the crop they report, first for a
 * pinch and then for a drag with the remaining finger.
 */
import type { GestureResponderEvent } from 'react-native';

import { DEFAULT_CROP } from '../crop';
import { cropGestures } from './cropGestures';

test('a picture keeps its zoom when one of two fingers is lifted', () => {
  const gestures = cropGestures();
  let crop = DEFAULT_CROP;
  const onChange = (next: typeof crop) => void (crop = next);
  const picture = { width: 1000, height: 1000 };
  // Called only once, so the later moves rely on the handlers remembering the crop they last
  // reported.
  gestures.update({ crop, frame: { width: 400, height: 500 }, picture, onChange });

  const { onResponderGrant: press, onResponderMove: move } = gestures.touchHandlers;
  press!(touching([100]));
  move!(touching([100, 200]));
  // The fingers go from 100 to 200 points apart, which doubles the zoom.
  move!(touching([50, 250]));
  expect(crop).toEqual({ x: 0.5, y: 0.5, z: 2 });
  // The picture is 600 points wider than its frame.
  move!(touching([250]));
  // Moving 60 points right is 60 / 600 = 0.1 of the spare width, so x drops from 0.5 to 0.4.
  move!(touching([310]));
  expect(crop).toEqual({ x: 0.4, y: 0.5, z: 2 });
});

/**
 * PanResponder skips a move whose timestamp it has already handled, so each touch needs a new one.
 */
let time = 0;

const touching = (fingers: number[]) =>
  ({
    nativeEvent: { touches: fingers.map((pageX) => ({ pageX, pageY: 80 })) },
    touchHistory: { touchBank: [], mostRecentTimeStamp: ++time },
  }) as unknown as GestureResponderEvent;
