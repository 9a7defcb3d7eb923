import { createContext, type PropsWithChildren, useState } from 'react';
import { useSelector } from 'react-redux';
import { selectUser } from '../entities/user/selectors';

/** Whoever fills the application's forms in, as an object that stands for them. Each form keeps what it holds by it. */
export const FormOwnerContext = createContext<object | undefined>(undefined);

/**
 * Lets every form keep its values while the member moves between screens. Another member finds all of them as new: not
 * even a late callback can reach what the one before had filled in.
 */
export function FormsProvider({ children }: PropsWithChildren) {
  const userId = useSelector((state: Parameters<typeof selectUser>[0]) => selectUser(state)?.id);
  const [owner, setOwner] = useState({ userId });
  if (owner.userId !== userId) {
    setOwner({ userId });
  }
  return <FormOwnerContext value={owner}>{children}</FormOwnerContext>;
}
