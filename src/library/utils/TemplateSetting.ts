/** A text of the institution with places to fill in: "Join with {referral_code}". */
export class TemplateSetting {
  private readonly template: string | null | undefined;

  constructor(template?: string | null) {
    this.template = template;
  }

  /** Fills the first place of each key. Without values, or without a template, there is no text. */
  evaluate(values?: Record<string, unknown> | null): string {
    const entries = Object.entries(values ?? {});
    if (!this.template || entries.length === 0) {
      return '';
    }
    // A function, because "$&" in a plain replacement would be read as an instruction.
    return entries.reduce((text, [key, value]) => text.replace(`{${key}}`, () => String(value)), this.template);
  }
}
