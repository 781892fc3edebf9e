export type Values = Readonly<Record<string, unknown>>;

/** Where the values come from. */
export interface ConfigService {
  /** Rejects when there are none to have. Those that are younger than this need not be fetched again. */
  read(minimumInterval: number): Promise<Values>;
  /** Calls back whenever there are new values to read. Returns what ends it. */
  onUpdate(listener: () => void): () => void;
}
