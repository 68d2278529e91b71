/*
 * Tests which category of tips is open on the safety page, after a link and after presses.
 */
import { screen } from '@testing-library/react-native';

import { press, showScreen } from '@/testing/showScreen';

import { CATEGORY_TIPS } from '../safetyTips';
import { SafetyScreen } from './SafetyScreen';

/**
 * A closed category does not draw its tips, so finding the first tip means that it is open. That
 * tip must be unique on the page, as `queryByText` throws on several matches.
 */
const openCategories = () =>
  Object.values(CATEGORY_TIPS)
    .filter(({ tips }) => screen.queryByText(tips[0]!))
    .map(({ slug }) => slug);

test('the safety page opens one category at a time, first that of the link', async () => {
  await showScreen(<SafetyScreen />, { params: { cat: 'jobs' } });
  expect(openCategories()).toEqual(['jobs']);
  await press('العقارات');
  expect(openCategories()).toEqual(['real-estate']);
  await press('العقارات');
  expect(openCategories()).toEqual([]);
});

test('a link to a category without tips opens none', async () => {
  await showScreen(<SafetyScreen />, { params: { cat: 'sports' } });
  expect(openCategories()).toEqual([]);
});
