using Brask.Client;

namespace Brask.Gameplay.Combat;

/// <summary>Works out the level's star reward when a reward object's death animation ends.</summary>
public sealed class CombatActorReward : Actor
{
    /// <summary>Null until the object has died.</summary>
    public List<IConsumable?>? Rewards { get; private set; }

    /// <returns>Null when the battle has no level.</returns>
    public static List<IConsumable?>? GetLevelRewards(int starCount) => CombatStatsManager.Instance?.LevelData is { } level
        ? Consumables.GamedataToConsumables(level.GetStarReward(starCount), null, null)
        : null;

    public void Init(CombatActor actor) => actor.OnDieVisualAction += OnDieVisual;

    private void OnDieVisual(CombatActor actor)
    {
        actor.OnDieVisualAction -= OnDieVisual;
        Rewards = GetLevelRewards(CombatStatsManager.Instance?.GetStarResults().Count(star => star.Value) ?? 0);
    }
}
