interface Place {
  element: object;
  isTextInput: boolean;
}

/** Remembers the elements of a form by their place in it, and leads the return key from one to the next. */
export function createFocusOrder() {
  const places = new Map<number, Place>();
  return {
    /** For a `ref`. */
    attach(position: number, isTextInput: boolean, element: object | null) {
      if (element) {
        places.set(position, { element, isTextInput });
      }
      return () => {
        places.delete(position);
      };
    },
    /** Whether the form ends here. One with something else behind its last text input doesn't. */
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
