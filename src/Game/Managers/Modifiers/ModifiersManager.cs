using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam.Services;

namespace Brask.Sarvik.Managers;

/// <summary>The boosts that are active for the player. When the first one ends, and at midnight, an event tells the screens to fetch them again.</summary>
public sealed class ModifiersManager : IDisposable
{
    /// <summary>So much later than midnight, the server's clock has certainly passed it too.</summary>
    private const int ClockMarginSeconds = 3;

    private readonly ScheduledRefresh _updateModifiersTask = new(GameEventsConstants.ON_GLOBAL_MODIFIERS_UPDATED, static () => { });

    /// <summary>Everybody's, then the player's own, then those of the items that he has used.</summary>
    public List<IModifier> Modifiers { get; } = [];

    /// <summary>The player has used an item whose boost isn't listed yet.</summary>
    public bool IsOutdated => !GetConsumableBoosts().All(IsListed);

    private static ITimeProvider Time => ServiceLocator.Require<ITimeProvider>();

    public bool IsListed(IModifier boost) => Modifiers.Exists(listed => listed.Title == boost.Title && listed.EndTime == boost.EndTime);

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
        double now = Time.GetUTCTime();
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
        // Those for everybody begin at midnight.
        double midnight = (Time.GetUTCDateTime().Date.AddDays(1) - DateTime.UnixEpoch).TotalSeconds + ClockMarginSeconds;
        _updateModifiersTask.ScheduleAt(Modifiers.Select(modifier => modifier.EndTime).Append(midnight).Min());
    }
}
