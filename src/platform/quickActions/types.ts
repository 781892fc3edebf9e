export interface QuickAction {
  id: string;
  title: string;
  /** A picture that the app's build brings along. */
  icon: string;
}

/** What a long press on the app's icon offers. */
export interface QuickActions {
  offer(actions: readonly QuickAction[]): void;
  /** Tells what is chosen there, also what has started the app. Returns what ends it. */
  listen(onChosen: (id: string) => void): () => void;
}
