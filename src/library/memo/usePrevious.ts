import { useEffect, useRef } from 'react';

/** Returns the value from the previous render, or undefined on the first render. */
export function usePrevious<Value>(value: Value): Value | undefined {
  const reference = useRef<Value>(undefined);
  useEffect(() => {
    reference.current = value;
  });
  return reference.current;
}
