import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { type LayoutRectangle, type StyleProp, View, type ViewStyle } from 'react-native';

/** As long as nobody notices that something else stands where their finger is about to land. */
const NOTICING_MS = 1000;

const Steadiness = createContext(true);

interface SteadyButtonsProps {
  /** What the buttons decide on, first to last, where that changes. */
  ids?: readonly string[];
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/**
 * Stands around buttons that decide something, and that come, go or move while a finger is on its way. They take no tap until
 * they have stood for a second: it was meant for what stood there before.
 */
export function SteadyButtons({ ids = [], children, style }: SteadyButtonsProps) {
  const areOthersSteady = useContext(Steadiness);
  const [place, setPlace] = useState<LayoutRectangle>();
  const [noticed, setNoticed] = useState<string>();
  const arrangement = [...ids, place?.y, place?.height].join();
  useEffect(() => {
    const timer = setTimeout(() => setNoticed(arrangement), NOTICING_MS);
    return () => {
      clearTimeout(timer);
      // What comes back has moved as well.
      setNoticed(undefined);
    };
  }, [arrangement]);
  return (
    <View onLayout={({ nativeEvent }) => setPlace(nativeEvent.layout)} style={style}>
      <Steadiness value={areOthersSteady && noticed === arrangement}>{children}</Steadiness>
    </View>
  );
}

/** Belongs to the style of every button of the kit. */
export function useSteadyTouch(): ViewStyle | undefined {
  return useContext(Steadiness) ? undefined : DEAF;
}

const DEAF = { pointerEvents: 'none' } as const;
