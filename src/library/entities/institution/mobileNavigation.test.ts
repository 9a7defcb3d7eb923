import { readMobileNavigation } from './mobileNavigation';

test('entries keep their places, by which they are translated, whatever they lack', () => {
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
