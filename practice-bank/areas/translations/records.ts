/** The English texts that this institution words in its own way, as a Fluent file. The application has all others. */
export const DEFAULT_TEXTS = '';
