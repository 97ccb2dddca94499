/*
 * Gives an event track's clip its event settings through the template.
 */
namespace Brask.Pellam.Timeline;

public sealed class TimelineEventClip : TimelineClip<TimelineEventBehaviour>;
