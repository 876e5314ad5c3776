/** Opens a database of the page with these stores. */
export async function openDatabase(name: string, stores: string[]): Promise<IDBDatabase> {
  const opening = indexedDB.open(name, 1);
  // Stores can only be created during an upgrade. With the version fixed at 1 that happens when
  // the database is new, so a longer list adds nothing to an existing one.
  opening.onupgradeneeded = () => {
    for (const store of stores) opening.result.createObjectStore(store);
  };
  return answer(opening);
}

export const answer = <T>(request: IDBRequest<T>): Promise<T> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
