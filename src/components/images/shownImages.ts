/*
 * Keeps the addresses of pictures already shown, in memory for quick questions and in the
 * key-value store for the next start. init reads the stored list and either merges it with what
 * was added meanwhile or, after a month, empties list and image caches together. add changes
 * memory at once but waits for that reading before it writes, which works only for an init called
 * before it.
 */
import { Image } from 'expo-image';
import { DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { keyValue } from '@/platform/keyValue';

const KEY = 'CacheImage';

interface CacheImages {
  createdAt?: string;
  /** Addresses shown at least once in this period, newest first. */
  data?: string[];
}

const now = (): string => DateTimeHelpers.formatToString({});

export class StorageHelpers {
  /**
   * A failed write is swallowed: the list in memory still serves, and the next add writes it
   * whole.
   */
  static async setCacheImages(record: CacheImages): Promise<void> {
    await keyValue.write(KEY, JSON.stringify(record)).catch(() => {});
  }
  /**
   * An empty store gives a fresh record, a failed read or damaged text gives undefined; start
   * takes both as an empty list that begins today.
   */
  static async getCacheImages(): Promise<CacheImages | undefined> {
    try {
      const text = await keyValue.read(KEY);
      return text ? (JSON.parse(text) as CacheImages) : { createdAt: now(), data: [] };
    } catch {
      return undefined;
    }
  }
}

/** Which pictures were shown already: they need no blurred stand-in. A month later list and caches start anew. */
export class CacheImagesHelpers {
  static cacheImages: string[] = [];
  static dateCreatedAt = now();
  private static started: Promise<void> | undefined;

  static init(): Promise<void> {
    CacheImagesHelpers.started = CacheImagesHelpers.start();
    return CacheImagesHelpers.started;
  }

  private static async start(): Promise<void> {
    const stored = await StorageHelpers.getCacheImages();
    const today = now();
    const createdAt = stored?.createdAt ?? today;
    if (DateTimeHelpers.diffDate({ firstDate: today, secondDate: createdAt, unit: 'month' }) < 1) {
      // The first screens may have recorded pictures while this was read.
      const early = CacheImagesHelpers.cacheImages;
      CacheImagesHelpers.cacheImages = [...new Set([...early, ...(stored?.data ?? [])])];
      CacheImagesHelpers.dateCreatedAt = createdAt;
      return;
    }
    // Waits for both but ignores failures, so a cache that can't be cleared doesn't keep the list
    // from starting anew.
    await Promise.allSettled([Image.clearMemoryCache(), Image.clearDiskCache()]);
    CacheImagesHelpers.cacheImages = [];
    CacheImagesHelpers.dateCreatedAt = today;
    await StorageHelpers.setCacheImages({ createdAt: today, data: [] });
  }

  static get(): string[] {
    return CacheImagesHelpers.cacheImages;
  }

  static isExist(address?: string | null): boolean {
    return Boolean(address) && CacheImagesHelpers.cacheImages.includes(address as string);
  }

  static async add(addresses: string | readonly string[]): Promise<void> {
    const known = CacheImagesHelpers.cacheImages;
    // Drops empty addresses and known ones. With a and b known, adding c and a gives c, a, b: a
    // known address keeps its place.
    const fresh = [addresses].flat().filter((address) => address && !known.includes(address));
    CacheImagesHelpers.cacheImages = [...new Set(fresh), ...known];
    // Written before the stored list is read, it would replace that.
    await CacheImagesHelpers.started;
    // Both fields are read only after the wait, so the merged list is written and not the one from
    // before it.
    await StorageHelpers.setCacheImages({
      createdAt: CacheImagesHelpers.dateCreatedAt,
      data: CacheImagesHelpers.cacheImages,
    });
  }
}
