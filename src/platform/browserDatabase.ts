// IndexedDB store for keychain entries and cryptographic keys. Private keys can be used, but never exported.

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
