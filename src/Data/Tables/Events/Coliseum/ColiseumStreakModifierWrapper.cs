namespace Brask.Client.Gamedata;

public sealed class ColiseumStreakModifierWrapper : BaseGameData<ColiseumStreakModifier, int>
{
    /// <returns>The last row's streak: the table is in ascending order.</returns>
    public int GetMaxStreak() => Items.Count == 0 ? 0 : Items[^1].Streak;

    public ColiseumStreakModifier? GetStreakModifier(int streak) => FindByPK(Math.Min(streak, GetMaxStreak()));
}
