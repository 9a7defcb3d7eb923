import type { FluentVariable } from '@fluent/bundle';
import { cloneElement, type ReactElement, type ReactNode } from 'react';
import { useL10n } from './useL10n';

export { withLocalization as withL10n } from '@fluent/react';

/** A fallback that shows nothing. An empty text would show the id. */
export const EMPTY_STRING = '\u200b';

interface LocalizedProps {
  id: string;
  vars?: Record<string, FluentVariable>;
  /** What stands around the words that the translation puts into a tag of that name, such as a link. */
  elems?: Record<string, ReactElement<{ children?: ReactNode }>>;
  /** One element with the English text. */
  children: ReactElement<{ children?: ReactNode }>;
}

const TAGGED_WORDS = /<([a-z][\w-]*)>(.*?)<\/\1>/s;

/** Puts a translation in place of the text of its child. */
export function Localized({ id, vars, elems = {}, children }: LocalizedProps) {
  const { t } = useL10n();
  const translation = t(id, EMPTY_STRING, vars);
  if (translation === EMPTY_STRING) {
    return children;
  }
  // Each tag gives two pieces after the text before it: its name and its words.
  const pieces = translation.split(TAGGED_WORDS).map((piece, index, all) => {
    const element = elems[all[index - 1] ?? ''];
    const isTagName = index % 3 === 1;
    const isTagged = index % 3 === 2;
    return isTagName ? null : isTagged && element ? cloneElement(element, undefined, piece) : piece;
  });
  return cloneElement(children, undefined, ...(pieces.length > 1 ? pieces : [translation]));
}
