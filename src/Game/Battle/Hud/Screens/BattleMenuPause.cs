using Brask.Gameplay.Combat;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Keeps the battle paused and muted for as long as a window exists, however that window goes.</summary>
internal sealed class BattleMenuPause : IDisposable
{
    private readonly CombatGameManager battle;

    private BattleMenuPause(CombatGameManager battle)
    {
        this.battle = battle;
        battle.PauseSim();
        AudioManager.Instance?.ToggleMute(true);
    }

    /// <returns>Null if a menu is open already, or the match is over.</returns>
    public static T? Open<T>(CombatGameManager battle, string path) where T : WindowController
    {
        if (battle.PauseReasons.HasFlag(PauseReason.Menu) || battle.HasMatchEnded || WindowsManager.Open<T>(path, UILayer.POPUP) is not { } window)
            return null;
        window.DisposeOnDestroy(new BattleMenuPause(battle));
        return window;
    }

    public void Dispose()
    {
        if (App.Quitting)
            return;
        battle.Live()?.ResumeSim();
        AudioManager.Instance?.ToggleMute(false);
    }
}
