using Brask.Client.Model;
using Brask.Gameplay.Combat;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The summary after a siege, or after one of its rooms.</summary>
public sealed class SiegeResultsScreenController : WindowController
{
    [Stored] private Label _Title = null!;

    public void Init(Config config, Action? onClose, bool isMidResults)
    {
        _Title.TextKey = config.MatchResult == SimSystem.ResultTypes.LOSS ? "ID_GLOBAL_RESULTS_DEFEAT" : "ID_GLOBAL_RESULTS_VICTORY";
        OnCloseCallback = _ =>
        {
            onClose?.Invoke();
            if (isMidResults)
                CombatDungeonManager.Instance?.FinishTransitRoom();
            else
                CombatGameManager.Instance?.Cleanup(changeMode: true);
        };
    }

    public override void Close() => Close(OnCloseCallback);

    public void SetTitle(string title) => _Title.Text = title;

    public sealed class Config
    {
        public List<UserMercenary> Party = [];
        public SimSystem.ResultTypes MatchResult;
        public int TimeTaken;
        public int DeltaInfluences;
        public List<ProductDrop> Rewards = [];
        public int OpponentLevel;
    }
}
