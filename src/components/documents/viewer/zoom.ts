export interface Point {
  x: number;
  y: number;
}

/** A picture's enlargement, and how far its middle is from the middle of its frame. */
interface Zoom extends Point {
  scale: number;
}

export const WHOLE: Zoom = { scale: 1, x: 0, y: 0 };

const MAX_SCALE = 6;

const within = (value: number, least: number, most: number) => Math.min(most, Math.max(least, value));

/**
 * Enlarges by a factor, and brings the spot that was at `from` to `to`, as far as the picture still covers
 * its frame. Points are counted from the middle of the frame.
 */
export function zoomed(
  zoom: Zoom,
  factor: number,
  from: Point,
  to: Point,
  frame: { width: number; height: number },
): Zoom {
  const scale = within(zoom.scale * factor, 1, MAX_SCALE);
  const along = (axis: keyof Point, side: number) => {
    const room = (side * (scale - 1)) / 2;
    return within(to[axis] - ((from[axis] - zoom[axis]) * scale) / zoom.scale, -room, room);
  };
  return { scale, x: along('x', frame.width), y: along('y', frame.height) };
}
