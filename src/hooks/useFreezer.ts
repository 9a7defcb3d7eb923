import { useCallback, useState } from 'react';
import { useReferenceTo } from '@/library';

/** Holds a value still while it is frozen, such as a record that is being deleted under a member's eyes. */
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
