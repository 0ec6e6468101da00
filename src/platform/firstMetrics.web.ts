// A browser tells its edges only after a drawing. Hardly any has some, so the first screen doesn't wait.
export const firstMetrics = {
  frame: { x: 0, y: 0, width: innerWidth, height: innerHeight },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
