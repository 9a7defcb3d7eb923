import { FluentBundle, FluentResource } from '@fluent/bundle';

const ENTRY_START = /^(?=-?[a-zA-Z][\w-]* *=)/m;
const ENTRY_ID = /-?[a-zA-Z][\w-]*/g;

/** Returns the source text by ID. Entries with the same ID are joined, because Fluent uses the first valid one. */
function splitEntries(source: string): Map<string, string> {
  const entries = new Map<string, string>();
  for (const entry of source.split(ENTRY_START)) {
    const [id = ''] = entry.match(/^[\w-]+/) ?? [];
    entries.set(id, (entries.get(id) ?? '') + entry);
  }
  return entries;
}

/** Parses each entry on its first lookup, because parsing a whole file would delay the first screen. */
export class LazyBundle extends FluentBundle {
  private readonly source: string;
  private unread: Map<string, string> | undefined;

  constructor(localeCode: string, source: string) {
    // By default, Fluent adds invisible characters around inserted values, so texts couldn't be compared.
    super(localeCode.replaceAll('_', '-'), { useIsolating: false });
    this.source = source;
  }

  private read(id: string): void {
    this.unread ??= splitEntries(this.source);
    const entry = this.unread.get(id);
    if (entry === undefined) {
      return;
    }
    this.unread.delete(id);
    this.addResource(new FluentResource(entry));
    // Text in braces may refer to other entries, so each word is loaded as if it were an ID.
    for (const [word] of entry.includes('{') ? entry.matchAll(ENTRY_ID) : []) {
      this.read(word);
    }
  }

  override getMessage(id: string) {
    this.read(id);
    return super.getMessage(id);
  }

  /** False for an entry that only has attributes and no text of its own. */
  override hasMessage(id: string): boolean {
    return Boolean(this.getMessage(id)?.value);
  }
}
