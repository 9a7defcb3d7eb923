/** A text of the institution with placeholders, such as "Join with {referral_code}". */
export class TemplateSetting {
  private readonly template: string | null | undefined;

  constructor(template?: string | null) {
    this.template = template;
  }

  /** Replaces the first placeholder of each key with its value. Without values or a template, the result is empty. */
  evaluate(values?: Record<string, unknown> | null): string {
    const entries = Object.entries(values ?? {});
    if (!this.template || entries.length === 0) {
      return '';
    }
    // A function, because `replace` would interpret "$&" in a replacement string.
    return entries.reduce((text, [key, value]) => text.replace(`{${key}}`, () => String(value)), this.template);
  }
}
