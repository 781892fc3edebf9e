import { useState } from 'react';
import { Image } from '../images/NetImage';

const WIDTH = 60;
const HEIGHT = 56;

interface Size {
  width: number;
  height: number;
}

/** Never larger than it was drawn, so that all objects of a shelf keep their proportions to each other. */
const fit = ({ width, height }: Size): Size => {
  const scale = Math.min(1, WIDTH / width, HEIGHT / height);
  return { width: width * scale, height: height * scale };
};

// Known from the last time it was shown: then nothing changes its size under the eyes.
const sizes = new Map<string, Size>();

/** The object of a service, from the address that the server gives. */
export function ServiceObject({ icon }: { icon: string }) {
  const [size, setSize] = useState(sizes.get(icon) ?? { width: WIDTH, height: HEIGHT });
  return (
    <Image
      source={{ uri: icon }}
      contentFit="contain"
      contentPosition="bottom"
      onLoad={({ source }) => {
        if (!source.width || !source.height) return;
        const fitted = fit(source);
        sizes.set(icon, fitted);
        setSize(fitted);
      }}
      style={size}
      alt=""
      aria-hidden
    />
  );
}
