/*
 * Opens and closes a photo through a small host component, and checks by role what a screen reader
 * can reach at each step.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { renderInApp } from 'testing/renderApp';
import { Button } from '../buttons/Button';
import { PortalProvider } from '../layers/Portal';
import { EnlargedPhoto } from './EnlargedPhoto';

function Album() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Button label="Enlarge" onPress={() => setIsOpen(true)} />
      {isOpen && <EnlargedPhoto uri="file:///cat.jpg" label="A cat" onClose={() => setIsOpen(false)} />}
    </>
  );
}

test('the buttons behind an enlarged photo are inaccessible until the photo is closed', async () => {
  // The photo is rendered through a `Portal`, so the provider has to surround the host component.
  await renderInApp(
    <PortalProvider>
      <Album />
    </PortalProvider>,
  );
  await userEvent.press(screen.getByRole('button', { name: 'Enlarge' }));
  expect(screen.getByRole('image', { name: 'A cat' })).toBeOnTheScreen();
  // `Album` still renders this button while the photo is open, so null means that it is hidden
  // from accessibility queries, not that it was unmounted.
  expect(screen.queryByRole('button', { name: 'Enlarge' })).toBeNull();
  await userEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(screen.getByRole('button', { name: 'Enlarge' })).toBeOnTheScreen();
});
