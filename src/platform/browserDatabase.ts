// What a browser keeps of this application's keys. Only it can read them, and it never shows a private one.

export function toPromise<Result>(request: IDBRequest<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

export async function openObjectStore(): Promise<IDBObjectStore> {
  const opening = indexedDB.open('keychain');
  opening.onupgradeneeded = () => opening.result.createObjectStore('entries');
  return (await toPromise(opening)).transaction('entries', 'readwrite').objectStore('entries');
}
