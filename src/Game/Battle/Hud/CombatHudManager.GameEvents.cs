/*
 * Connects the game's events to the HUD. ListenToGameEvents registers everything in one go, most
 * of it in pairs of events that turn one part on and off. ListenToSwitch looks up the HUD when the
 * event comes and does nothing without one. ListenToReveal adds a clip on showing, but takes its
 * methods from the HUD that exists at registration, so the HUD has to be created before. A
 * fighter's death is handled here too, for the HUD and for the coins.
 */
using Brask.Events;
using Brask.Sarvik.Managers;
using Brask.Simulation;
using static Brask.Events.GameEventsConstants;

namespace Brask.Gameplay.Combat;

// The game events, most of which let the tutorial reveal the HUD part by part.
public sealed partial class CombatHudManager
{
    private readonly EventListeners gameEvents = new();

    private void ListenToGameEvents()
    {
        // A result of another type arrives as null.
        gameEvents.Listen(ON_EVENT_MATCH_RESULTS, result => OnEndMatchResults(result as CompleteBattleResult));
        gameEvents.Listen(ON_COMBAT_DUNGEON_COMPLETE, HideHud);
        gameEvents.Listen<CombatActor>(ON_COMBAT_AGENT_DIE, OnActorDiedVisually);

        ListenToSwitch(ON_SHOW_COMBAT_HUD, ON_HIDE_COMBAT_HUD, PoseHud);
        ListenToSwitch(ON_SHOW_SUPPORT_PORTRAIT, ON_HIDE_SUPPORT_PORTRAIT, (hud, on) => hud.SetSupportPortraitEnabled(on));
        ListenToSwitch(ON_SHOW_DODGE_BUTTON, ON_HIDE_DODGE_BUTTON, (hud, on) => hud.SetDodgeButtonEnabled(on));
        ListenToSwitch(ON_SHOW_MANA_BAR, ON_HIDE_MANA_BAR, (hud, on) => hud.ShowPlayerMana(on));
        ListenToSwitch(ON_SHOW_CHAT_BUTTON, ON_HIDE_CHAT_BUTTON, (hud, on) => hud.PlayChatButtonAnim(GetTutorialClip(on)));
        // The HUD's setter prevents taps, so the value is turned round: the enabling event passes
        // false. The same goes for switching ally skills below.
        ListenToSwitch(ON_ENABLE_SKILL_TAP, ON_DISABLE_SKILL_TAP, (hud, on) => hud.SetPreventSkillTap(!on));
        ListenToSwitch(ON_ENABLE_SWITCH_ALLY_SKILLS, ON_DISABLE_SWITCH_ALLY_SKILLS, (hud, on) => hud.SetPreventSwitchAllySkills(!on));
        ListenToSwitch(ON_ENABLE_SIEGE_TALENTS, ON_DISABLE_SIEGE_TALENTS, (hud, on) => hud.ShowSiegeTalents(on));
        ListenToSwitch(ON_SHOW_LEADER_BUTTONS, ON_HIDE_LEADER_BUTTONS, ShowLeaderButtons);
        ListenToSwitch(ON_ENABLE_LEADER_BUTTONS, ON_DISABLE_LEADER_BUTTONS, EnableLeaderButtons);
        gameEvents.Listen(ON_SHOW_VIRTUAL_JOYSTICK, () => HudController?.SetJoystickOn());
        // Any movement input takes off the joystick that the tutorial had switched on.
        gameEvents.Listen(ON_COMBAT_MOVEMENT_INPUT, () => HudController?.SetJoystickOff());
        // The wave's index is part of the event's name, so this hears only of wave 0.
        gameEvents.Listen(ON_COMBAT_WAVE_CLEARED_ + "0", () => HudController?.MoveController.SkipWalkingLesson());

        // The pairs below bind methods of this very HUD. Without one they aren't registered at
        // all, even if a HUD comes later.
        if (HudController is not { } hud)
            return;
        ListenToReveal(ON_SHOW_PLAYER_SKILL_BUTTONS, ON_HIDE_PLAYER_SKILL_BUTTONS, hud.ShowPlayerSkills, hud.PlayPlayerSkillsAnim);
        ListenToReveal(ON_SHOW_ALLY_SKILL_BUTTONS, ON_HIDE_ALLY_SKILL_BUTTONS, hud.ShowAllySkills, hud.PlayAllySkillsAnim);
        ListenToReveal(ON_SHOW_BASIC_ATTACK_BUTTON, ON_HIDE_BASIC_ATTACK_BUTTON, hud.SetBasicAttackButtonVisibility, hud.PlayBasicAttackAnim);
        ListenToReveal(ON_SHOW_CONTROL_TYPE_BUTTON, ON_HIDE_CONTROL_TYPE_BUTTON, hud.ShowControlTypeButton, hud.PlayControlTypeAnim);
        ListenToReveal(ON_SHOW_SETTINGS_BUTTON, ON_HIDE_SETTINGS_BUTTON, hud.ShowSettingsButton, hud.PlaySettingsAnim);
    }

    private static string GetTutorialClip(bool shown) => shown ? ANIMATION_FTE_SHOW : ANIMATION_FTE_HIDE;

    /// <summary>
    /// Leaves EnableNISHudInteractions alone, so a later SetHUDInteractibility can still change the
    /// portraits.
    /// </summary>
    private static void ShowLeaderButtons(CombatHudController hud, bool shown)
    {
        hud.SetPortraitInteractivity(shown);
        hud.PlayCharacterPanelAnim(GetTutorialClip(shown));
    }

    private static void EnableLeaderButtons(CombatHudController hud, bool enabled)
    {
        // Without this, the next SetHUDInteractibility would unlock the portraits again.
        hud.EnableNISHudInteractions = enabled;
        hud.SetPortraitInteractivity(enabled);
    }

    private void ListenToSwitch(string onEvent, string offEvent, Action<CombatHudController, bool> apply)
    {
        gameEvents.Listen(onEvent, () => Apply(true));
        gameEvents.Listen(offEvent, () => Apply(false));

        void Apply(bool on)
        {
            // Looked up at each event, so a HUD that is gone or was replaced in the meantime does
            // no harm to these pairs.
            if (HudController is { } hud)
                apply(hud, on);
        }
    }

    private void ListenToReveal(string showEvent, string hideEvent, Action<bool> show, Action<string> playClip) =>
        ListenToSwitch(showEvent, hideEvent, (_, shown) =>
        {
            // The part is switched on before its clip plays. On hiding it just vanishes, with no
            // clip, unlike the chat button and the leader's buttons.
            show(shown);
            if (shown)
                playClip(ANIMATION_FTE_SHOW);
        });

    private void PoseHud(CombatHudController hud, bool shown)
    {
        // Hiding works in a replay too, but the showing event is ignored there, so it can't bring
        // the battle controls back.
        if (!shown)
            hud.DisableHUD();
        else if (!IsReplay)
            hud.EnableHUD();
    }

    private void OnActorDiedVisually(CombatActor actor)
    {
        // Actors whose agent isn't a mercenary have neither a HUD entry to clear here nor coins to
        // drop.
        if (actor.Agent is not SimAgentMercenary agent)
            return;
        HudController?.OnActorDied(actor);
        // Only fallen opponents drop coins; ShowCurrencyDrop takes them from the level's supply
        // and stops when it is used up.
        if (agent.Registers.Team == SimAgentController.OPPONENT_TEAM)
            ShowCurrencyDrop(actor);
    }
}
