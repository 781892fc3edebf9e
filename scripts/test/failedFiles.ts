import type { TestEvent } from 'node:test/reporters';

/** A reporter that names the files whose tests did not all pass, one a line. */
export default async function* failedFiles(events: AsyncIterable<TestEvent>): AsyncGenerator<string> {
  for await (const { type, data } of events) {
    if (type === 'test:summary' && data.file && !data.success) yield `${data.file}\n`;
  }
}
