/** Takes a record out of a reply and refuses a reply without it, so that nothing but records reaches the store. */
export function readRecord<Reply extends object, Name extends keyof Reply>(
  reply: Reply,
  name: Name,
): Reply[Name] & object {
  const record = reply?.[name];
  if (typeof record !== 'object' || record === null) {
    throw new Error(`The reply has no ${String(name)}.`);
  }
  return record;
}
