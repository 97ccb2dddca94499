using Brask.Client.Gamedata;
using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>Where a hero would get if it were enhanced with certain materials.</summary>
/// <param name="Progress">Towards the next level after those gained: 1 is a full bar.</param>
/// <param name="Price">In coins.</param>
/// <param name="IsMaxLevel">The evolution's highest level is reached.</param>
public sealed record EnhancementPreview(int LevelsGained, float Progress, int SkillLevels, int Price, bool IsMaxLevel)
{
    /// <summary>The experience in percent of a level: two levels and a half are 250.</summary>
    public int Percent => ToPercent(Progress + LevelsGained);

    public static EnhancementPreview Create(UserMercenary target, EvolutionData stage, IReadOnlyCollection<UserMercenary> materials)
    {
        var (level, xp) = stage.LevelUp(target.Level, target.Xp + materials.Sum(material => EnhancementRules.GetXp(material, target)));
        return new(
            level - target.Level,
            GetProgress(stage, level, xp),
            materials.Count(material => EnhancementRules.RaisesSkill(material, target)),
            materials.Sum(EnhancementRules.GetPrice),
            level >= stage.MaxLevel);
    }

    /// <returns>The part of the level that the experience fills; 1 at the highest level.</returns>
    public static float GetProgress(EvolutionData stage, int level, int xp) =>
        level < stage.MaxLevel && stage.GetXpForLevelUp(level) is > 0 and var need ? (float)xp / need : 1;

    /// <summary>Halves go to the even number.</summary>
    public static int ToPercent(float part) => (int)MathF.Round(part * 100);
}
