import { type RefObject, useInsertionEffect, useRef } from 'react';

/** Returns a ref with the value of the latest render, for callbacks and timers that outlive a render. */
export function useReferenceTo<Value>(value: Value): Readonly<RefObject<Value>> {
  const reference = useRef(value);
  useInsertionEffect(() => {
    reference.current = value;
  });
  return reference;
}
