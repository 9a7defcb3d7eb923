interface Place {
  element: object;
  isTextInput: boolean;
}

/** Stores the elements of a form by position, so that the Return key can focus the next text input. */
export function createFocusOrder() {
  const places = new Map<number, Place>();
  return {
    /** Adds an element. Call it in the element's ref callback, and return the result, which removes the element. */
    attach(position: number, isTextInput: boolean, element: object | null) {
      if (element) {
        places.set(position, { element, isTextInput });
      }
      return () => {
        places.delete(position);
      };
    },
    /** Focuses the next text input, or the last element if there is none. Returns false if no element follows. */
    focusNext(position: number): boolean {
      const later = [...places].filter(([other]) => other > position).sort(([one], [other]) => one - other);
      const next = later.find(([, { isTextInput }]) => isTextInput) ?? later.at(-1);
      if (!next) {
        return false;
      }
      const { element } = next[1];
      if ('focus' in element && typeof element.focus === 'function') {
        element.focus();
      }
      return true;
    },
  };
}

export type FocusOrder = ReturnType<typeof createFocusOrder>;
