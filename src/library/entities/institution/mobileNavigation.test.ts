/*
 * Checks that unusable parts of a navigation configuration are replaced rather than dropped.
 */
import { readMobileNavigation } from './mobileNavigation';

test('invalid navigation entries become empty ones, so that the others keep their index', () => {
  // The 7 isn't a record, so it is read like `{}` and keeps index 0.
  const help = { section_name: 'Help', icon_name: null, section_contents: [7, { stack_screen_name: 'Support' }] };
  expect(readMobileNavigation({ more_modal: [null, help] })).toEqual({
    more_modal: [
      { section_name: '', icon_name: '' },
      {
        section_name: 'Help',
        icon_name: '',
        section_contents: [{ display_name: '' }, { display_name: '', stack_screen_name: 'Support' }],
      },
    ],
  });
});
