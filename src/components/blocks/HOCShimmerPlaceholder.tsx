import { type ComponentType, useEffect, useState } from 'react';

/** How long a screen takes to slide in. */
const OPENING = 350;

/**
 * Tells a skeleton whether its screen is still sliding in; its shimmer waits for that, so that both run smoothly.
 * @deprecated No screen uses it.
 */
export function HOCShimmerPlaceholder(Skeleton: ComponentType<{ isInteraction: boolean }>): ComponentType {
  return function ShimmerPlaceholder() {
    const [isInteraction, setInteraction] = useState(true);
    useEffect(() => {
      const timer = setTimeout(() => setInteraction(false), OPENING);
      return () => clearTimeout(timer);
    }, []);
    return <Skeleton isInteraction={isInteraction} />;
  };
}
