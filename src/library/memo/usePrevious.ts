import { useEffect, useRef } from 'react';

/** The value of the previous render; nothing at the first. */
export function usePrevious<Value>(value: Value): Value | undefined {
  const reference = useRef<Value>(undefined);
  useEffect(() => {
    reference.current = value;
  });
  return reference.current;
}
