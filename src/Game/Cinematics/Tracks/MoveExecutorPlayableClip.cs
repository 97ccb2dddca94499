/*
 * Marks a clip as a move, which ExecutorClipBehaviour.FindTemplate tells by this type.
 */
using Brask.Pellam.Timeline;

namespace Brask.Pellam.ExecutorSystem;

public sealed class MoveExecutorPlayableClip : TimelineClip<MoveExecutorClipBehaviour>;
