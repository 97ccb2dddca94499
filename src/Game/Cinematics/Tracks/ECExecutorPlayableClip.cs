/*
 * Marks a clip as an effect, which ExecutorClipBehaviour.FindTemplate tells by this type.
 */
using Brask.Pellam.Timeline;

namespace Brask.Pellam.ExecutorSystem;

public sealed class ECExecutorPlayableClip : TimelineClip<ECExecutorClipBehaviour>;
