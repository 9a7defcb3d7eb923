import type { FastifyTypeProvider } from 'fastify';
import type { Cents } from '@/library';

declare const VALUE: unique symbol;

/** A JSON schema with the TypeScript type that it accepts. */
export interface Schema<Value> {
  readonly [VALUE]?: Value;
  readonly [keyword: string]: unknown;
}

/** The type that a schema accepts: `type Enrollment = ValueOf<typeof ENROLLMENT>`. */
export type ValueOf<Piece> = Piece extends Schema<infer Value> ? Value : unknown;

/** Infers the types of a handler's request from the schemas of its route. */
export interface SchemaTypes extends FastifyTypeProvider {
  validator: ValueOf<this['schema']>;
}

export const TEXT: Schema<string> = { type: 'string' };
export const FILLED: Schema<string> = { type: 'string', minLength: 1 };
export const ID = FILLED;
export const FLAG: Schema<boolean> = { type: 'boolean' };
export const YES: Schema<true> = { const: true };
export const CENTS: Schema<Cents> = { type: 'integer', minimum: 1 };
/** A date such as 2024-03-05. */
export const DAY: Schema<string> = { type: 'string', pattern: '^[0-9]{4}-[0-9]{2}-[0-9]{2}$' };
export const TIME: Schema<string> = { type: 'string', format: 'date-time' };
/** A whole number in a query string, where all values are strings. */
export const COUNT: Schema<string> = { type: 'string', pattern: '^[0-9]+$' };
export const ROUTING_NUMBER: Schema<string> = { type: 'string', pattern: '^[0-9]{9}$' };

export function oneOf<Text extends string>(...texts: Text[]): Schema<Text> {
  return { enum: texts };
}

export function listOf<Item>(items: Schema<Item>, minItems = 0): Schema<Item[]> {
  return { type: 'array', minItems, items };
}

type Fields = Record<string, Schema<unknown>>;

type Exactly<Required extends Fields, Optional extends Fields> = {
  [Name in keyof Required]: ValueOf<Required[Name]>;
} & { [Name in keyof Optional]?: ValueOf<Optional[Name]> };

/** An object with these required and optional fields, and no others. */
export function fields<Required extends Fields, Optional extends Fields = Record<never, never>>(
  required: Required,
  optional?: Optional,
): Schema<Exactly<Required, Optional>> {
  const properties = { ...required, ...optional };
  return { type: 'object', required: Object.keys(required), additionalProperties: false, properties };
}

/** An object with at least one and at most `most` of these fields. */
export function changes<Optional extends Fields>(optional: Optional, most = Object.keys(optional).length) {
  return { ...fields({}, optional), minProperties: 1, maxProperties: most };
}

export const ADDRESS = fields({
  street_address: FILLED,
  street_address_2: TEXT,
  city: FILLED,
  region_code: { type: 'string', pattern: '^[A-Z]{2}$' } as Schema<string>,
  postal_code: { type: 'string', pattern: '^[0-9]{5}([0-9]{4})?$' } as Schema<string>,
  country_code: oneOf('US'),
});

/** Parameters of a URL with `:id`: `{ schema: { params: BY_ID } }`. */
export const BY_ID = fields({ id: ID });

/** Warnings that the member has confirmed, as the bank returned them. */
export const IGNORE_WARNINGS: Schema<{ code: string }[]> = {
  type: 'array',
  items: { type: 'object', required: ['code'], properties: { code: FILLED } },
};
