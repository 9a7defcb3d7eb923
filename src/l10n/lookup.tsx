import type { FluentVariable } from '@fluent/bundle';
import { cloneElement, type ReactElement, type ReactNode } from 'react';
import { useL10n } from './useL10n';

export { withLocalization as withL10n } from '@fluent/react';

/** An invisible fallback text. With an empty string, the ID would be displayed instead. */
export const EMPTY_STRING = '\u200b';

interface LocalizedProps {
  id: string;
  vars?: Record<string, FluentVariable>;
  /** Elements for tags in the translation, by tag name: `terms` renders the text in `<terms>…</terms>`. */
  elems?: Record<string, ReactElement<{ children?: ReactNode }>>;
  /** An element with the English text as its child. */
  children: ReactElement<{ children?: ReactNode }>;
}

const TAGGED_WORDS = /<([a-z][\w-]*)>(.*?)<\/\1>/s;

/** Renders its child with the translated text. */
export function Localized({ id, vars, elems = {}, children }: LocalizedProps) {
  const { t } = useL10n();
  const translation = t(id, EMPTY_STRING, vars);
  if (translation === EMPTY_STRING) {
    return children;
  }
  // `split` returns three parts per tag: the text before it, the tag name and the text inside.
  const pieces = translation.split(TAGGED_WORDS).map((piece, index, all) => {
    const element = elems[all[index - 1] ?? ''];
    const isTagName = index % 3 === 1;
    const isTagged = index % 3 === 2;
    return isTagName ? null : isTagged && element ? cloneElement(element, undefined, piece) : piece;
  });
  return cloneElement(children, undefined, ...(pieces.length > 1 ? pieces : [translation]));
}
