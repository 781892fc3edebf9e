import { type ComponentType, lazy, Suspense } from 'react';

type Loader<Props> = () => Promise<{ default: ComponentType<Props> }>;

const parts = new Map<unknown, ComponentType<never>>();

/** What a service adds to a step. It loads when it is first shown. */
export function LazyPart<Props extends object>({ load, ...props }: { load: Loader<Props> } & Props) {
  const Part = (parts.get(load) ?? lazy(load)) as ComponentType<object>;
  parts.set(load, Part as ComponentType<never>);
  return (
    <Suspense>
      <Part {...props} />
    </Suspense>
  );
}
