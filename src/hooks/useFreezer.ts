import { useCallback, useState } from 'react';
import { useReferenceTo } from '@/library';

/**
 * Returns `input`, or its old value between `freeze()` and `thaw()`, for example to keep showing a record that is being
 * deleted.
 */
export function useFreezer<Value>(input: Value) {
  const latest = useReferenceTo(input);
  const [frozen, setFrozen] = useState<{ value: Value }>();

  const freeze = useCallback(() => {
    const value = latest.current;
    setFrozen((earlier) => earlier ?? { value });
  }, [latest]);
  const thaw = useCallback(() => setFrozen(undefined), []);

  return { value: frozen ? frozen.value : input, freeze, thaw };
}
