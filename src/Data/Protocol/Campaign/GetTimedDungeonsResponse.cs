/*
 * Brings the timed dungeons; unlike the campaign list, this one starts as null.
 */
using Brask.Client.Model;

namespace Brask.Client.Service;

public sealed class GetTimedDungeonsResponse
{
    public List<TimedDungeon>? TimedDungeons { get; set; }
}
