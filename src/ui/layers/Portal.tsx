import {
  type ComponentRef,
  createContext,
  Fragment,
  type PropsWithChildren,
  type ReactNode,
  useContext,
  useEffect,
  useId,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { setInert } from '../setInert';
import { WindowLayer } from './WindowLayer';

interface PortalProps {
  children: ReactNode;
  /** Set for content that covers the window. All content below it is then disabled. */
  isModal?: boolean;
}

type Contents = ReadonlyMap<string, PortalProps>;

const SetContentsContext = createContext((_change: (contents: Contents) => Contents) => {});

/** Renders the children of each nested `Portal` above all other content. */
export function PortalProvider({ children }: PropsWithChildren) {
  const [contents, setContents] = useState<Contents>(new Map());
  const isCovered = [...contents.values()].some(({ isModal }) => isModal);
  const below = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => setInert(below.current, isCovered), [isCovered]);
  return (
    <SetContentsContext value={setContents}>
      <View ref={below} collapsable={false} aria-hidden={isCovered} style={styles.below}>
        {children}
      </View>
      <WindowLayer isInUse={contents.size > 0} isModal={isCovered}>
        {Array.from(contents, ([id, content]) => (
          <Fragment key={id}>{content.children}</Fragment>
        ))}
      </WindowLayer>
    </SetContentsContext>
  );
}

/**
 * Renders its children above all other content, in window coordinates. The children can't use React contexts from
 * inside the `PortalProvider`.
 */
export function Portal({ children, isModal }: PortalProps) {
  const id = useId();
  const setContents = useContext(SetContentsContext);

  useLayoutEffect(() => {
    setContents((contents) => new Map(contents).set(id, { children, isModal }));
  }, [setContents, id, children, isModal]);

  useLayoutEffect(
    () => () => setContents((contents) => new Map([...contents].filter(([other]) => other !== id))),
    [setContents, id],
  );
  return null;
}

const styles = StyleSheet.create({ below: { flex: 1 } });
