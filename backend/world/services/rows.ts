/*
 * Derives looser versions of the app's record types for the rows written here: at every depth,
 * list fields become optional.
 */
import type * as records from '../../../src/lib/records/services.ts';

/** Like other servers, this one leaves out empty lists. The app adds them. */
type WithoutEmptyLists<Value> = Value extends readonly (infer Item)[]
  ? WithoutEmptyLists<Item>[]
  : Value extends object
    ? {
        /**
         * List fields are mapped to never here; otherwise the intersection would make them
         * required again.
         */
        [Name in keyof Value as Value[Name] extends readonly unknown[] ? never : Name]: WithoutEmptyLists<Value[Name]>;
      } & {
        [Name in keyof Value as Value[Name] extends readonly unknown[] ? Name : never]?: WithoutEmptyLists<Value[Name]>;
      }
    : Value;

export type Service = WithoutEmptyLists<records.Service>;
export type ServiceCity = WithoutEmptyLists<records.ServiceCity>;
export type ServiceRequirement = WithoutEmptyLists<records.ServiceRequirement>;
export type LaundryBlock = WithoutEmptyLists<records.LaundryBlock>;
