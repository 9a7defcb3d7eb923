import { createContext, type PropsWithChildren, useState } from 'react';
import { useSelector } from 'react-redux';
import { selectUser } from '../entities/user/selectors';

/** An object that represents the signed-in member. Each form stores its state by this key. */
export const FormOwnerContext = createContext<object | undefined>(undefined);

/**
 * Keeps the values of all forms while the member navigates. The next member gets new forms, which late callbacks of the
 * previous member can't change.
 */
export function FormsProvider({ children }: PropsWithChildren) {
  const userId = useSelector((state: Parameters<typeof selectUser>[0]) => selectUser(state)?.id);
  const [owner, setOwner] = useState({ userId });
  if (owner.userId !== userId) {
    setOwner({ userId });
  }
  return <FormOwnerContext value={owner}>{children}</FormOwnerContext>;
}
