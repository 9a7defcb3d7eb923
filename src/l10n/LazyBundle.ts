import { FluentBundle, FluentResource } from '@fluent/bundle';

const ENTRY_START = /^(?=-?[a-zA-Z][\w-]* *=)/m;
const ENTRY_ID = /-?[a-zA-Z][\w-]*/g;

/** By id. Of two entries with the same id the first counts that isn't broken, so both are kept. */
function splitEntries(source: string): Map<string, string> {
  const entries = new Map<string, string>();
  for (const entry of source.split(ENTRY_START)) {
    const [id = ''] = entry.match(/^[\w-]+/) ?? [];
    entries.set(id, (entries.get(id) ?? '') + entry);
  }
  return entries;
}

/** Parses each entry when it is first looked up, because parsing a whole file would hold up the first screen. */
export class LazyBundle extends FluentBundle {
  private readonly source: string;
  private unread: Map<string, string> | undefined;

  constructor(localeCode: string, source: string) {
    // Texts must compare equal to what the member sees, so no invisible marks stand around the inserted values.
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
    // Any word of it may name another entry that it is made of.
    for (const [word] of entry.includes('{') ? entry.matchAll(ENTRY_ID) : []) {
      this.read(word);
    }
  }

  override getMessage(id: string) {
    this.read(id);
    return super.getMessage(id);
  }

  /** Whether it has a text for the id; an entry may have attributes alone. */
  override hasMessage(id: string): boolean {
    return Boolean(this.getMessage(id)?.value);
  }
}
