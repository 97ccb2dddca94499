using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>How far the player has come on a season's way of milestones.</summary>
/// <param name="Rows">May be empty.</param>
/// <param name="Points">The player's points, once for each milestone.</param>
/// <param name="CurrentIndex">The milestone that is being worked on, in the end the last one.</param>
public sealed record ColiseumMilestones(List<MilestoneRewardsData> Rows, List<int> Points, int CurrentIndex)
{
    public MilestoneRewardsData? Current => Rows.ElementAtOrDefault(CurrentIndex);

    /// <summary>From 0 to 1 and, past the last milestone, beyond.</summary>
    public float Progress => Current == null ? 0 : (float)Points[CurrentIndex] / Current.MilestonePoints;

    public bool AreAllReached => Current != null && Progress >= 1;

    public string ScoreText => QuestMilestoneWidget.WriteScore(Points[CurrentIndex], Current);

    public static ColiseumMilestones Find(Coliseum coliseum)
    {
        var progress = ServiceLocator.Require<ColiseumManager>().UserColiseum.GetUserColiseumProgress(coliseum.Id);
        return Find(coliseum, progress?.Points ?? 0);
    }

    public static ColiseumMilestones Find(Coliseum coliseum, int points)
    {
        var rows = ServiceLocator.Require<IGamedataProvider>().Gamedata!.ColiseumMilestones.FindMultipleByPK(coliseum.GameDataId);
        return new(rows, MilestoneRewardsData.GetMilestonePoints(rows, Math.Max(0, points), out int current), current);
    }
}
