export interface LibraryItem {
  id: string;
  /** A video's holds "video". */
  kind: string;
  uri: string;
  name: string;
  /** Bytes */
  fileSize: number;
  width: number;
  height: number;
  /** Seconds; 0 for photos. */
  duration: number;
}

export interface LibraryPage {
  items: LibraryItem[];
  cursor?: string;
  hasMore: boolean;
}

export interface Resize {
  uri: string;
  /** The box that the picture is fitted into. */
  width: number;
  height: number;
  format: 'JPEG' | 'PNG' | 'WEBP';
  /** 0 to 1 */
  quality: number;
}

export interface ResizedPicture {
  uri: string;
  width: number;
  height: number;
}
