import { standIn } from './standIn.ts';

type Done = (result: { finished: boolean; value?: number }) => void;

/** Animations come to their end after a moment; nothing moves meanwhile. */
export function animations() {
  const running = new Map<number, { timer: NodeJS.Timeout; done: Done }>();
  const end = (id: number, result: Parameters<Done>[0]) => {
    const animation = running.get(id);
    running.delete(id);
    clearTimeout(animation?.timer);
    animation?.done(result);
  };
  return standIn(
    'NativeAnimatedTurboModule',
    {
      // Without it the app sends single commands.
      queueAndExecuteBatchedOperations: undefined,
      startAnimatingNode: (
        id: number,
        _node: number,
        { toValue, frames = [] }: { toValue?: number; frames?: number[] },
        done: Done,
      ) => {
        const timer = setTimeout(() => end(id, { finished: true, value: toValue }), frames.length * 4);
        running.set(id, { timer, done });
      },
      stopAnimation: (id: number) => end(id, { finished: false }),
      getValue: (_node: number, done: (value: number) => void) => done(0),
    },
    `addAnimatedEventToView addListener connectAnimatedNodes connectAnimatedNodeToView createAnimatedNode
    disconnectAnimatedNodeFromView disconnectAnimatedNodes dropAnimatedNode extractAnimatedNodeOffset
    finishOperationBatch flattenAnimatedNodeOffset flushOperations removeAnimatedEventFromView removeListeners
    restoreDefaultValues setAnimatedNodeOffset setAnimatedNodeValue startListeningToAnimatedNodeValue
    startOperationBatch stopListeningToAnimatedNodeValue updateAnimatedNodeConfig`,
  );
}
