import { createContext, memo, type PropsWithChildren, useContext, useMemo, useState } from 'react';

/** Whether a list is being dragged. */
export const ScrollingContext = createContext({ isScrolling: false });

const ScrollSetterContext = createContext({ setIsScrolling: (_isScrolling: boolean) => {} });

/** Everything inside shares one flag. Drawers have a provider, and so a flag, of their own. */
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

/** What a scrollable view needs to keep the flag. The record keeps its identity. */
export function useOnScrollProps() {
  const { setIsScrolling } = useContext(ScrollSetterContext);
  return useMemo(
    () => ({
      onScrollBeginDrag: () => setIsScrolling(true),
      onScrollEndDrag: () => setIsScrolling(false),
      /** For a scroll that no finger makes. */
      ghostScroll: () => {
        setIsScrolling(true);
        setTimeout(() => setIsScrolling(false));
      },
    }),
    [setIsScrolling],
  );
}
