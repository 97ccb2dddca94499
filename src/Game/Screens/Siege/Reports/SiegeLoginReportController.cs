using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>Reports the attacks on the castle since the player last looked.</summary>
public sealed class SiegeLoginReportController : SarvikWindowController
{
    public static void CheckDefensesWhileAway(Action<List<Battle<SiegeBattlePayload>>> callback) => callback([]);

    public void Init(List<Battle<SiegeBattlePayload>> newDefenses, Action<WindowController>? onComplete) => Init(onComplete);
}
