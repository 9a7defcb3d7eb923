/*
 * Wraps a stored statement document and derives the texts for the list and for the shared file.
 * Year and month are cut out of the date string by position, so the string must start with
 * yyyy-MM.
 */
import { formatUtils } from '@/library';
import type { StatementDocument } from '@/store/slices/statements';

export class Statement {
  readonly id: string;
  readonly type?: string;
  readonly typeLabel?: string | null;
  readonly description?: string | null;
  /** The bank's original date string. Converting it to another time zone could change the month or year. */
  readonly createdAt: string;
  readonly url?: string | null;

  private constructor(document: StatementDocument) {
    this.id = document.id;
    this.type = document.type;
    this.typeLabel = document.type_label;
    this.description = document.description;
    this.createdAt = document.created_at;
    this.url = document.url;
  }

  static deserialize(document: StatementDocument): Statement {
    return new Statement(document);
  }

  get year(): string {
    return this.createdAt.slice(0, 'yyyy'.length);
  }

  /**
   * For "2024-03-31", the slice from 5 to 7 is "03", which becomes 3. The month function gets 2,
   * as it counts from zero.
   */
  #describe() {
    const month = Number(this.createdAt.slice('yyyy-'.length, 'yyyy-MM'.length));
    return { title: formatUtils.titlecase(this.description), month: formatUtils.shortMonthName(month - 1) };
  }

  /**
   * The year is left out unless it lies before the device's current year.
   */
  displayForList() {
    const yearIfRelevant = Number(this.year) < new Date().getFullYear() ? this.year : undefined;
    return { ...this.#describe(), yearIfRelevant };
  }

  displayForShare() {
    const { title, month } = this.#describe();
    return { filename: `${title} ${month} ${this.year}.pdf` };
  }
}
