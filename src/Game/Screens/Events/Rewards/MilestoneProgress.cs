using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>How far the player has come with the milestones of a contest or an arena season.</summary>
/// <param name="Rows">May be empty.</param>
/// <param name="Points">The earned points for each milestone.</param>
/// <param name="CurrentIndex">The milestone that is being worked on, in the end the last one.</param>
public sealed record MilestoneProgress(List<MilestoneRewardsData> Rows, List<int> Points, int CurrentIndex)
{
    public MilestoneRewardsData? Current => Rows.ElementAtOrDefault(CurrentIndex);

    public int EarnedPoints => Points.ElementAtOrDefault(CurrentIndex);

    /// <summary>How much of the current milestone is done: 1 when it is reached, and more beyond the last.</summary>
    public float Fraction => Current == null ? 0 : (float)EarnedPoints / Current.MilestonePoints;

    public bool AreAllReached => Current != null && Fraction >= 1;

    public int ReachedCount => AreAllReached ? Rows.Count : CurrentIndex;

    public string ScoreText => QuestMilestoneWidget.FormatScore(EarnedPoints, Current);

    public static MilestoneProgress Find(Coliseum coliseum)
    {
        var progress = ServiceLocator.Require<ColiseumManager>().UserColiseum.GetUserColiseumProgress(coliseum.Id);
        return Find(coliseum, progress?.Points ?? 0);
    }

    public static MilestoneProgress Find(Coliseum coliseum, int points)
    {
        var rows = ServiceLocator.Require<IGamedataProvider>().Gamedata!.ColiseumMilestones.FindMultipleByPK(coliseum.GameDataId);
        return new(rows, MilestoneRewardsData.GetMilestonePoints(rows, Math.Max(0, points), out int current), current);
    }
}
