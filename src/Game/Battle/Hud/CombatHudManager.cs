using Brask.Client.Gamedata;
using Brask.Client.Model;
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

    public bool HudVisible => true;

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

    public void SetHudVisibility(bool enable, bool toggleIndicators, bool keepInteractive)
    {
    }

    public void AllowNisSetVisibility(bool isEnabled)
    {
    }

    public void SetHudVisibilityFromNis(bool isVisible)
    {
    }

    public IEnumerator<Wait> PlayIntro(bool hasValidNISIntro, Action? callback)
    {
        callback?.Invoke();
        yield break;
    }

    public void OnSiegeRoomComplete(List<UserMercenary> party, List<GamedataKeyValueStringInteger>? reward, string title, Action onClose) =>
        CombatDungeonManager.Instance?.FinishTransitRoom();

    public void UpdateHealthBar(CombatActor actor, int amount, int health, int maxHealth)
    {
    }

    public void ReleaseHealthBar(CombatActor actor)
    {
    }

    public void SetHealthBarVisibility(bool visible, CombatActor actor)
    {
    }

    public void SetMissionInfoCallout(string textId)
    {
    }

    public void ShowHealthCallout(SimEvent.AdjustHealthInfo damageInfo, SimMercAgentRegisters.AITypes aiType)
    {
    }

    public void UpdateMana(CombatActor? actor, SimEvent.AdjustHealthInfo? damageInfo)
    {
    }

    public void PartyTargetSelected(bool selected)
    {
    }

    protected override void OnCreate() => instance = this;
}
