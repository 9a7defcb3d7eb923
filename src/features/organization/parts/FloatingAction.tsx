import { createContext, type PropsWithChildren, type ReactNode, useContext, useLayoutEffect, useState } from 'react';
import { FormScreen } from '@/ui/screens/FormScreen';
import { EarlyTapGuard } from '@/ui/taps/EarlyTapGuard';

const SetActionContext = createContext((_action: ReactNode) => {});

/** A screen whose button belongs to the part of the form that is shown at the moment. */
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

/** Draws its content at the bottom of the screen, whatever part of the form it stands in. */
export function FloatingAction({ children }: PropsWithChildren) {
  const setAction = useContext(SetActionContext);
  useLayoutEffect(() => setAction(children), [setAction, children]);
  useLayoutEffect(() => () => setAction(null), [setAction]);
  return null;
}
