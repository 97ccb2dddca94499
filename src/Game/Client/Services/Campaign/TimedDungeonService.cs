/*
 * Fetches the active or the upcoming timed dungeons; both calls differ only in their path.
 */
using Brask.Client.Model;

namespace Brask.Client.Service;

public sealed class TimedDungeonService : BaseService
{
    public void GetActiveDungeons(Action<ResponseError?, List<TimedDungeon>?> callback) => GetDungeons("/timed-dungeon/GetTimedDungeons", callback);

    public void GetUpcomingDungeons(Action<ResponseError?, List<TimedDungeon>?> callback) =>
        GetDungeons("/timed-dungeon/GetUpcomingTimedDungeons", callback);

    /// <summary>
    /// Takes the list out of the reply, so callers get null when there is no reply, as after an
    /// error.
    /// </summary>
    private void GetDungeons(string path, Action<ResponseError?, List<TimedDungeon>?> callback) =>
        DefaultGetHelper<GetTimedDungeonsResponse>(path, (error, reply) => callback(error, reply?.TimedDungeons));
}
