/*
 * Holds the HUD from Init to CleanUp and guards access to it. Init opens the HUD window, registers
 * for simulation events, reads the drag constants and, for a replay, takes the controls away;
 * OnFrame then updates the HUD and its callouts. Visibility is a count shared by all who hide and
 * show: SetHudVisibility moves it and starts ApplyVisibility, which waits for the intro and then
 * brings the HUD in line with the count. The short forwarding methods hand their call to
 * HudController and do nothing when there is none.
 */
using Brask.Client.Gamedata;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;
using static Brask.Sarvik.CombatMode;

namespace Brask.Gameplay.Combat;

/// <summary>Owns the battle's HUD. The presentation, cinematics and the tutorial reach the HUD through it.</summary>
public sealed partial class CombatHudManager : GameManager, ISimEventListener
{
    public const string ANIMATION_INTRO = "ScreenBattleHudIntro";
    public const string ANIMATION_OUTRO = "ScreenBattleHudOutro";
    public const string ANIMATION_OUTRO_INTERACTIVE = "ScreenBattleHudOutroInteractive";
    public const string ANIMATION_FTE_SHOW = "FTEHUDElementIntro";
    public const string ANIMATION_FTE_HIDE = "FTEHUDElementOutro";

    /// <summary>
    /// Weak, so that the static field doesn't keep a finished battle's manager in memory. Instance
    /// can therefore be null.
    /// </summary>
    private static WeakReference<CombatHudManager>? instance;

    /// <summary>
    /// Null until Init has run, despite its type. AcceptsKeys tests it with a pattern, which null
    /// simply fails.
    /// </summary>
    private CombatGameManager battle = null!;
    private SimEventBridge? eventReceiver;
    /// <summary>
    /// Above 0 means visible. From the starting 1, two hides lead to -1; the first show gives 0,
    /// still hidden, and the second gives 1, visible again.
    /// </summary>
    private int hudVisibilityCounter = 1;
    /// <summary>
    /// False at the start, so cinematics can't touch the HUD until AllowNisSetVisibility(true).
    /// </summary>
    private bool isNISSetVisibilityAllowed;

    public static CombatHudManager? Instance => instance.Live();

    /// <summary>Null before the set-up and after the match's end.</summary>
    public CombatHudController? HudController { get => field.Live(); private set; }

    /// <summary>
    /// Follows the count only once ApplyVisibility has got through, so during the intro it still
    /// tells the old state.
    /// </summary>
    public bool HudVisible { get; private set; } = true;
    public bool Initialized { get; private set; }
    public bool IsReplay { get; private set; }

    /// <summary>How far a skill is dragged to aim at its full range, in the UI's world units.</summary>
    public float SkillDragLimit { get; private set; } = 1;

    /// <summary>A skill that is released this far from its slot is not cast.</summary>
    public float SkillDragCancel { get; private set; } = 1.2f;

    /// <summary>Pointers are stopped by whatever covers the HUD; keys ask this.</summary>
    public bool AcceptsKeys => HudVisible && !IsReplay && !TextInput.AnyFocused && battle is { AllowInput: true, PauseReasons: PauseReason.None };

    private static GamedataWrapper Gamedata => CurrentBattle.Gamedata!;

    /// <summary>
    /// As an iterator it does nothing until its first step is taken, then runs through without
    /// waiting. The config must be a CombatModeConfig, or the cast throws.
    /// </summary>
    public override IEnumerator<Wait> Init(CombatGameManager gameManager, SimEventBridge eventReceiver, object config)
    {
        battle = gameManager;
        this.eventReceiver = eventReceiver;
        var battleConfig = (CombatModeConfig)config;

        // Comes before the registration, because OnSimEvent drops whatever arrives while there is
        // no HUD.
        OpenHud(battleConfig);
        foreach (var type in handledEvents)
            eventReceiver.RegisterForEventType(this, type);
        ListenToGameEvents();
        SkillDragLimit = Gamedata.Constants.GetFloatConstant("skill_drag_limit", SkillDragLimit);
        SkillDragCancel = Gamedata.Constants.GetFloatConstant("skill_drag_cancel", SkillDragCancel);
        InitCallouts(battleConfig);
        Initialized = true;

        if (battle.ShouldReplayOnLoss())
            HideMenuButtons();
        IsReplay = battleConfig.ReplayData != null;
        if (IsReplay)
            HideControls();
        yield break;
    }

    public override void CleanUp()
    {
        // Steps are stopped first, so that an ApplyVisibility still waiting for the intro doesn't
        // go on against a HUD that is being closed.
        StopAllSteps();
        WindowsManager.CloseAllOnLayer(UILayer.BATTLE);
        HudController?.CloseImmediately();
        eventReceiver?.UnregisterFromAllEventTypes(this);
        gameEvents.Dispose();
    }

    /// <summary>Counts shows and hides: the HUD is visible when every hide has been answered by a show. A replay keeps it.</summary>
    /// <param name="toggleIndicators">Also switches the markers on the ground.</param>
    /// <param name="keepInteractive">The hidden HUD still takes pointers.</param>
    public void SetHudVisibility(bool enable, bool toggleIndicators, bool keepInteractive)
    {
        // Such calls aren't counted either, so they leave no hide behind that a show would have to
        // answer.
        if (HudController == null || IsReplay)
            return;
        hudVisibilityCounter += enable ? 1 : -1;
        // Compares what the count means, not the count itself: a hide from 1 to 0 goes on, while
        // the next, to -1, stops here once the HUD is hidden.
        if (hudVisibilityCounter > 0 == HudVisible)
            return;
        // Dialogues close at once, even if the HUD itself still has to wait for the intro.
        if (!enable)
            WindowsManager.CloseAllOnLayer(UILayer.DIALOGUE);
        Run(ApplyVisibility(toggleIndicators, keepInteractive));
    }

    public void SetHudVisibilityFromNis(bool isVisible)
    {
        // A call that isn't allowed is dropped, not counted. Permission must therefore cover both
        // a hide and its show, or the count stays off by one.
        if (isNISSetVisibilityAllowed)
            SetHudVisibility(isVisible, toggleIndicators: true, keepInteractive: false);
    }

    public void AllowNisSetVisibility(bool isEnabled) => isNISSetVisibilityAllowed = isEnabled;

    /// <param name="damage">Negative for harm, positive for healing.</param>
    public void UpdateHealthBar(CombatActor actor, int damage, int health, int healthMax) =>
        HudController?.UpdateHealthBar(actor, damage, health, healthMax);

    public void ReleaseHealthBar(CombatActor actor) => HudController?.ReleaseHealthBar(actor);

    public void SetHealthBarVisibility(bool active) => HudController?.SetHealthBarsVisibility(active);

    public void SetHealthBarVisibility(bool isVisible, CombatActor actor) => HudController?.SetHealthBarVisibility(isVisible, actor);

    public void PartyTargetSelected(bool toggle) => HudController?.ActivatePartyTargetReticle(toggle);

    public void UpdateAutoModeButtons() => HudController?.UpdateAutoModeButtons();

    public void UpdateMana(CombatActor? actor, SimEvent.AdjustHealthInfo? adjustHealthInfo)
    {
        if (actor != null)
            HudController?.UpdateMana(actor);
    }

    public void SetMissionInfoCallout(string locID) => HudController?.SetMissionInfoCallout(locID);

    public void RegisterMoveListener(CombatHudMoveController.ICombatHudMoveControllerListener listener) =>
        HudController?.RegisterMoveListener(listener);

    public void RegisterActorSelectListener(CombatHudActorSelectController.ICombatHudActorSelectControllerListener listener) =>
        HudController?.RegisterActorSelectListener(listener);

    protected override void OnCreate()
    {
        instance = new(this);
        // Ends the listening even if the manager is destroyed without CleanUp.
        DisposeOnDestroy(gameEvents);
    }

    protected override void OnFrame()
    {
        HudController?.Update();
        UpdateCallouts();
    }

    private void OpenHud(CombatModeConfig config)
    {
        // If the window doesn't open, HudController stays null and the calls below do nothing. The
        // battle's ActorManager receives both the joystick's input and the taps on characters.
        HudController = WindowsManager.Open<CombatHudController>(Const.COMBAT_HUD_PREFAB, UILayer.SCREEN);
        HudController?.Init(config);
        RegisterActorSelectListener(battle.ActorManager);
        RegisterMoveListener(battle.ActorManager);
    }

    private void HideMenuButtons()
    {
        HudController?.ShowControlTypeButton(false);
        HudController?.PlayChatButtonAnim(ANIMATION_FTE_HIDE);
        HudController?.ShowSettingsButton(false);
    }

    /// <summary>
    /// SetHudVisibility leaves a replay's HUD on screen, so its controls are taken away one by one.
    /// </summary>
    private void HideControls()
    {
        if (HudController is not { } hud)
            return;
        hud.PlayChatButtonAnim(ANIMATION_FTE_HIDE);
        hud.ShowAllySkills(false);
        hud.SetBasicAttackButtonVisibility(false);
        hud.ShowControlTypeButton(false);
        hud.ShowPlayerSkills(false);
        hud.SetDodgeButtonEnabled(false);
    }

    private void HideHud() => SetHudVisibility(false, toggleIndicators: true, keepInteractive: false);

    private IEnumerator<Wait> ApplyVisibility(bool toggleIndicators, bool keepInteractive)
    {
        while (isPlayingIntro)
            yield return Wait.Frame;

        // The count may have changed again during the intro.
        bool visible = hudVisibilityCounter > 0;
        // A hide and a show during the intro bring the count back to 1, so the step started by the
        // hide ends here with nothing to do. If several steps waited for the same change, one
        // applies it and the rest end here.
        if (visible == HudVisible || HudController is not { } hud)
            yield break;

        hud.SetHUDInteractibility(visible);
        hud.PlayAnim(visible ? ANIMATION_INTRO : keepInteractive ? ANIMATION_OUTRO_INTERACTIVE : ANIMATION_OUTRO);
        // After a hide with keepInteractive, the HUD is no longer interactible as a whole but
        // still catches pointers.
        hud.SetBlocksPointers(visible || keepInteractive);
        if (visible)
        {
            hud.RefreshHUDPortraits();
            hud.RefreshHealthBars();
        }
        else
        {
            // A skill that is still being aimed must not outlive the controls it was started from.
            hud.CancelUseSkills();
        }

        // Set before the indicators are updated, so that code asking for HudVisible from there
        // gets the new state.
        HudVisible = visible;
        if (!toggleIndicators)
            yield break;
        CombatActorManager.Instance?.UpdateIndicatorVisibility();
        hud.ToggleTargetReticle(visible);
    }
}
