/*
 * Tests the section components through what a member can see and press. The first test follows a
 * collapsible section through presses and ref calls, the second checks which insurers bring up the
 * notice, and the third checks that `Details` owns its open state after the first render.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { createRef } from 'react';
import { createTestStore, renderInApp, setInstitution } from 'testing/renderApp';
import { TextComponent } from '@/ui/text/TextComponent';
import { CollapsibleSection, type CollapsibleSectionHandle } from './CollapsibleSection';
import { Details } from './Details';
import { FDICBanner } from './FDICBanner';

test('a section calls `onPressOpen` and `onPressClose` after a press, but not after a call through its ref', async () => {
  const calls: string[] = [];
  const section = createRef<CollapsibleSectionHandle>();
  await render(
    <CollapsibleSection
      ref={section}
      title="Holds"
      onPressOpen={() => calls.push('open')}
      onPressClose={() => calls.push('close')}
    >
      <TextComponent>Gas station</TextComponent>
    </CollapsibleSection>,
  );
  // The role is "header" because the test runs with a phone platform; in browsers it would be
  // "button". The section starts collapsed by default.
  const header = screen.getByRole('header', { name: 'Holds', expanded: false });
  expect(header).toBeCollapsed();
  await userEvent.press(header);
  expect(screen.getByText('Gas station')).toBeOnTheScreen();
  await userEvent.press(header);
  // The text is still mounted in the collapsed section. The query skips it because its container
  // has `aria-hidden`.
  expect(screen.queryByText('Gas station')).toBeNull();
  expect(calls).toEqual(['open', 'close']);

  await act(() => section.current?.open());
  expect(header).toBeExpanded();
  await act(() => section.current?.toggle());
  expect(header).toBeCollapsed();
  // The list is unchanged because each press callback is cleared once it has run, so animations
  // started through the ref find nothing to call.
  expect(calls).toEqual(['open', 'close']);
});

test.each([
  [undefined, 0],
  ['NCUA', 0],
  ['FDIC', 1],
] as const)('an institution with the deposit insurer %s shows %d FDIC notices', async (deposit_insurer, count) => {
  const store = createTestStore();
  setInstitution(store, { deposit_insurer });
  await renderInApp(<FDICBanner />, store);
  expect(screen.queryAllByText(/^FDIC-Insured/)).toHaveLength(count);
});

test('an open Details section stays open when `defaultOpen` changes, and closes when pressed', async () => {
  const { rerender } = await render(<Details defaultOpen>{ROUTING}</Details>);
  // Rerenders the same instance with the opposite default, so a component that followed the prop
  // would close here.
  await rerender(<Details defaultOpen={false}>{ROUTING}</Details>);
  expect(screen.getByText('Routing')).toBeOnTheScreen();
  await userEvent.press(screen.getByRole('button', { name: 'Details', expanded: true }));
  expect(screen.queryByText('Routing')).toBeNull();
});

/**
 * Can be declared below the tests because their callbacks run after the whole module has been
 * evaluated.
 */
const ROUTING = <TextComponent>Routing</TextComponent>;
