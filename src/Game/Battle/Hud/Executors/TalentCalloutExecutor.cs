/*
 * Presents the siege's talents in a callout. Execute fetches them from the battle and passes them
 * to the static Show, which looks them up in the game data and fills the callout before showing
 * it.
 */
using Brask.Pellam.ExecutorSystem;
using Brask.Sarvik.UI;
using Brask.Simulation;

namespace Brask.Gameplay.Combat;

public sealed class TalentCalloutExecutor : IExecutable
{
    private const int MaxTalents = 2;

    /// <summary>Shows the first two talents that the game data knows.</summary>
    public static void Show(List<SimInputCreator.TalentInput> talents)
    {
        // Unknown talents are dropped before the limit applies, so they take no place: unknown, A,
        // B gives A and B.
        var known = talents
            .Select(input => (Data: CurrentBattle.Gamedata?.CastleTalents.FindByPK(input.ID)!, input.Level))
            .Where(talent => talent.Data != null)
            .Take(MaxTalents)
            .ToList();
        // The count is tested first, so that no callout is opened with nothing to show.
        if (known.Count == 0 || GlobalCalloutsController.OpenCallout<CombatTalentCalloutController>(CombatHudManager.SiegeCallout) is not { } callout)
            return;
        callout.ShowTalents(known);
        GlobalCalloutsController.ShowCallout(callout);
    }

    public bool CanRunData(ExecutableData data) => data is TalentCalloutExecutorData;

    public void Execute(ExecutableDataInstance? dataInstance, ExecutableData data)
    {
        if (!CanRunData(data))
            ExecutorUtils.LogError("ExecutorData is not a TalentCalloutExecutorData type!", dataInstance, data);
        Show(CombatGameManager.Instance?.GetSiegeTalents() ?? []);
    }
}
