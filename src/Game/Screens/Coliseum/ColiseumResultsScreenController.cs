using Brask.Client.Model;
using Brask.Gameplay.Combat;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The summary after a coliseum battle.</summary>
public sealed class ColiseumResultsScreenController : WindowController
{
    [Stored] private Label _Title = null!;

    public void Init(Config config) =>
        _Title.TextKey = config.MatchResult == SimSystem.ResultTypes.WIN ? "ID_GLOBAL_RESULTS_VICTORY" : "ID_GLOBAL_RESULTS_DEFEAT";

    [Handler]
    public void OnClickContinue() => Close(_ => CombatGameManager.Instance?.Cleanup(changeMode: true));

    public sealed class Config
    {
        public SimSystem.ResultTypes MatchResult;
        public int TimeTaken;
        public List<ProductDrop> Rewards = [];
        public int DeltaPoints;
        public string ColiseumId = "";
    }
}
