using Brask.Events;
using Brask.Simulation;
using Engine;
using static Brask.Events.GameEventsConstants;

namespace Brask.Gameplay.Combat;

/// <summary>Owns the battle's HUD.</summary>
public sealed class CombatHudManager : GameManager
{
    private static CombatHudManager? instance;

    public static CombatHudManager? Instance => instance.Live();

    public CombatHudController? HudController => null;

    public override IEnumerator<Wait> Init(CombatGameManager gameManager, SimEventBridge eventReceiver, object config)
    {
        this.Listen(ON_EVENT_MATCH_RESULTS, () => gameManager.Cleanup(changeMode: true));
        yield break;
    }

    public void UpdateAutoModeButtons()
    {
    }

    public void ShowLootCallout(CombatActor actor, string text, string templatePath, float delay)
    {
    }

    protected override void OnCreate() => instance = this;
}
