import {
  createContext,
  Fragment,
  type PropsWithChildren,
  type ReactNode,
  useContext,
  useId,
  useLayoutEffect,
  useState,
} from 'react';
import { WindowLayer } from './WindowLayer';

type Contents = ReadonlyMap<string, ReactNode>;

const SetContentsContext = createContext((_change: (contents: Contents) => Contents) => {});

/** Draws above everything else what the portals below it hold. */
export function PortalProvider({ children }: PropsWithChildren) {
  const [contents, setContents] = useState<Contents>(new Map());
  return (
    <SetContentsContext value={setContents}>
      {children}
      <WindowLayer isInUse={contents.size > 0}>
        {Array.from(contents, ([id, content]) => (
          <Fragment key={id}>{content}</Fragment>
        ))}
      </WindowLayer>
    </SetContentsContext>
  );
}

/** Its content is drawn in the coordinates of the window and finds none of the contexts that surround the portal. */
export function Portal({ children }: PropsWithChildren) {
  const id = useId();
  const setContents = useContext(SetContentsContext);

  useLayoutEffect(() => {
    setContents((contents) => new Map(contents).set(id, children));
  }, [setContents, id, children]);

  useLayoutEffect(
    () => () => setContents((contents) => new Map([...contents].filter(([other]) => other !== id))),
    [setContents, id],
  );
  return null;
}
