/*
 * Lets a component inside a form place its button in the footer of the screen. The children travel
 * through the context into the state of the host, which leaves the footer out while there are
 * none.
 */
import { createContext, type PropsWithChildren, type ReactNode, useContext, useLayoutEffect, useState } from 'react';
import { FormScreen } from '@/ui/screens/FormScreen';
import { EarlyTapGuard } from '@/ui/taps/EarlyTapGuard';

const SetActionContext = createContext((_action: ReactNode) => {});

/** Screen whose footer contains the children of the mounted `FloatingAction`. */
export function FloatingActionHost({ title, children }: PropsWithChildren<{ title: string }>) {
  const [action, setAction] = useState<ReactNode>(null);
  return (
    <SetActionContext value={setAction}>
      <FormScreen title={title} footer={action && <EarlyTapGuard>{action}</EarlyTapGuard>}>
        {children}
      </FormScreen>
    </SetActionContext>
  );
}

/** Renders its children in the footer of the `FloatingActionHost`. */
export function FloatingAction({ children }: PropsWithChildren) {
  const setAction = useContext(SetActionContext);
  useLayoutEffect(() => setAction(children), [setAction, children]);
  // Kept apart from the effect above, so that new children replace the old ones without emptying
  // the footer in between.
  useLayoutEffect(() => () => setAction(null), [setAction]);
  return null;
}
