using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>The dungeons that are open for a limited time.</summary>
public sealed class TimedDungeonsManager
{
    public void GetUpcomingDungeons(Action<List<TimedDungeon>?>? callback) => callback?.Invoke(null);
}
