import { createContext, memo, type PropsWithChildren, useContext, useMemo, useState } from 'react';

/** `isScrolling` is true while the member drags a list. */
export const ScrollingContext = createContext({ isScrolling: false });

const ScrollSetterContext = createContext({ setIsScrolling: (_isScrolling: boolean) => {} });

/** All scrollable views inside share one `isScrolling` flag. Drawers have their own provider, and so their own flag. */
export const ScrollContextProvider = memo(function ScrollContextProvider({ children }: PropsWithChildren) {
  const [isScrolling, setIsScrolling] = useState(false);
  const flag = useMemo(() => ({ isScrolling }), [isScrolling]);
  const setter = useMemo(() => ({ setIsScrolling }), []);
  return (
    <ScrollSetterContext value={setter}>
      <ScrollingContext value={flag}>{children}</ScrollingContext>
    </ScrollSetterContext>
  );
});

/** Returns props with which a scrollable view updates `isScrolling`. */
export function useOnScrollProps() {
  const { setIsScrolling } = useContext(ScrollSetterContext);
  return useMemo(
    () => ({
      onScrollBeginDrag: () => setIsScrolling(true),
      onScrollEndDrag: () => setIsScrolling(false),
      /** For programmatic scrolling, which fires no drag events. */
      ghostScroll: () => {
        setIsScrolling(true);
        setTimeout(() => setIsScrolling(false));
      },
    }),
    [setIsScrolling],
  );
}
