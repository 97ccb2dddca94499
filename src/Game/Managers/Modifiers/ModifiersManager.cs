using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam.Services;

namespace Brask.Sarvik.Managers;

/// <summary>The boosts that are active for the player. When the first one ends, an event tells the screens to fetch them again.</summary>
public sealed class ModifiersManager : IDisposable
{
    private static readonly double latestRefreshSeconds = (new DateTime(3000, 1, 1, 0, 0, 0, DateTimeKind.Utc) - DateTime.UnixEpoch).TotalSeconds;

    private readonly ScheduledRefresh _updateModifiersTask = new(GameEventsConstants.ON_GLOBAL_MODIFIERS_UPDATED, static () => { });

    /// <summary>Everybody's, then the player's own, then those of the items that he has used.</summary>
    public List<IModifier> Modifiers { get; } = [];

    public void GetModifiers(Action<ResponseError?>? callback) => ClientUtils.RunAsync(ServiceLocator.Require<ModifiersService>().GetModifiers, (error, reply) =>
    {
        if (error == null)
            Rebuild(reply ?? new());
        callback?.Invoke(error);
    });

    public void Dispose() => _updateModifiersTask.Dispose();

    private static IEnumerable<UserModifier> GetConsumableBoosts()
    {
        var tables = ServiceLocator.Require<IGamedataProvider>().Gamedata;
        double now = ServiceLocator.Require<ITimeProvider>().GetUTCTime();
        foreach (var (id, end) in ServiceLocator.Require<IUserStatProvider>().UserStat?.Modifiers ?? [])
        {
            if (end > now && tables?.ConsumableModifiers.FindByPK(id) is { } boost && tables.Modifiers.FindByPK(boost.ModifierId) is { } modifier)
                yield return new() { ID = boost.ID, Icon = modifier.Icon, Title = modifier.Title, Description = boost.Description, EndTime = end };
        }
    }

    private void Rebuild(ModifiersResponse reply)
    {
        Modifiers.Clear();
        Modifiers.AddRange([.. reply.Modifiers, .. reply.UserModifiers, .. GetConsumableBoosts()]);
        if (Modifiers.Count > 0)
            _updateModifiersTask.ScheduleAt(Math.Min(Modifiers.Min(modifier => modifier.EndTime), latestRefreshSeconds));
    }
}
