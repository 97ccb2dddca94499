/*
 * Gives an activation track's clip its mode through the template.
 */
namespace Brask.Pellam.Timeline;

public sealed class TimelineActivationClip : TimelineClip<TimelineActivationBehaviour>;
