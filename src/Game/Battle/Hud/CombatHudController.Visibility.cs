/*
 * Shows, hides, locks and animates the HUD's parts on request, mostly by passing the call on to
 * the skill, move and select controllers or by switching a scene object. Visibility and
 * interactivity are separate: a part can be in view and still not react. Several methods switch
 * the same objects, so the last call wins. Optional parts that aren't there are skipped.
 */
using Brask.Events;
using Brask.Pellam;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Gameplay.Combat;

// Showing, hiding and enabling the HUD's parts.
public sealed partial class CombatHudController
{
    /// <summary>All but the battlefield and its joystick.</summary>
    [Stored] private OpacityGroup _Content = null!;

    /// <summary>
    /// Remembered here because the portraits aren't told of a change; SetPortraitInteractivity only
    /// sets this flag.
    /// </summary>
    private bool _portraitsInteractive = true;
    private bool _skillsInteractive = true;

    /// <summary>Whether showing and hiding the HUD also switches the portraits. The tutorial turns it off to keep them locked.</summary>
    public bool EnableNISHudInteractions { get; set; } = true;

    /// <summary>
    /// Skills follow in every case, portraits only while EnableNISHudInteractions is on. With that
    /// off, a call with true frees the skills and leaves the portraits as they were.
    /// </summary>
    public void SetHUDInteractibility(bool enable)
    {
        SetSkillsInteractivity(enable);
        if (EnableNISHudInteractions)
            SetPortraitInteractivity(enable);
        if (!enable)
            SkillController.OnHidden();
    }

    public void SetSkillsInteractivity(bool enable)
    {
        _skillsInteractive = enable;
        SkillController.SetInteractivity(enable);
    }

    /// <summary>
    /// The joystick lies outside this group, so it isn't affected.
    /// </summary>
    public void SetBlocksPointers(bool blocks) => _Content.BlocksHits = blocks;

    public void PlayAnim(string name) => Play(Object, name);

    /// <summary>
    /// The first frame of the outro is the HUD in full view, so sampling it shows everything at
    /// once, without an animation. DisableHUD uses the first frame of the intro in the same way.
    /// </summary>
    public void EnableHUD() => Pose(CombatHudManager.ANIMATION_OUTRO, shown: true);

    public void DisableHUD() => Pose(CombatHudManager.ANIMATION_INTRO, shown: false);

    public void ToggleHUDElementsVisibility(bool enable)
    {
        SetSkillsBarVisibility(enable);
        SetHealthBarsVisibility(enable);
        SetGeneralVisibility(enable);
        // Portraits are refreshed after their container is back on; hiding needs no refresh.
        if (enable)
            RefreshHUDPortraits();
    }

    public void SetSkillsBarVisibility(bool enable)
    {
        // The skill controller hears of it while its object is still active.
        if (!enable)
            SkillController.OnHidden();
        SkillController.Object.Active = enable;
    }

    public void SetGeneralVisibility(bool enable)
    {
        // Takes the timer's text and not its container, which UpdateMatchTimer switches by the
        // time left. So neither undoes the other. The attack button and the skill background are
        // also switched by SetBasicAttackButtonVisibility and ShowPlayerSkills, and a call with
        // true brings them back even if those had hidden them.
        foreach (var part in (ReadOnlySpan<SceneObject?>)[CharacterPortraitsContainer, BasicAttackButton, AutoButton, TimerText?.Object, SkillBG, HeaderLeftBG])
            part.SafeSetActive(enable);
    }

    public void PlayPlayerSkillsAnim(string clip) => SkillController.PlayPlayerSkillsAnim(clip);

    public void PlayAllySkillsAnim(string clip) => SkillController.PlayAllySkillsAnim(clip);

    public void PlayBasicAttackAnim(string clip) => Play(BasicAttackButton, clip);

    public void PlayControlTypeAnim(string clip) => Play(ControlTypeButton, clip);

    public void PlaySettingsAnim(string clip) => Play(SettingsButton, clip);

    public void PlayChatButtonAnim(string clip) => Play(ChatButton, clip);

    /// <summary>
    /// The background belongs to the player's skills, so it goes with them and not with the ally's.
    /// </summary>
    public void ShowPlayerSkills(bool shown)
    {
        SkillController.ShowPlayerSkills(shown);
        SkillBG.SafeSetActive(shown);
    }

    public void ShowPlayerMana(bool shown) => SkillController.ShowPlayerManaBars(shown);

    public void ShowAllySkills(bool shown) => SkillController.ShowAllySkills(shown);

    public void SetDodgeButtonEnabled(bool enabled) => SkillController.ShowPlayerDodgeButtons(enabled);

    public void SetPreventSkillTap(bool prevent) => SkillController.SetPreventSkillTap(prevent);

    public void SetPreventSwitchAllySkills(bool prevent) => SkillController.SetPreventSwitchAllySkills(prevent);

    public void CancelUseSkills() => SkillController.CancelUseSkills();

    public void ShowControlTypeButton(bool shown) => ControlTypeButton.SafeSetActive(shown);

    public void ShowSettingsButton(bool shown) => SettingsButton.SafeSetActive(shown);

    public void SetBasicAttackButtonVisibility(bool shown) => BasicAttackButton.SafeSetActive(shown);

    public void ShowSiegeTalents(bool state) => PlayerSkillController.SafeSetActive(state);

    public void SetPortraitInteractivity(bool enable) => _portraitsInteractive = enable;

    /// <summary>
    /// A support portrait that was never set up stays hidden, even when asked for.
    /// </summary>
    public void SetSupportPortraitEnabled(bool enable) => SupportMercPortraitContainer.SafeSetActive(enable && SupportMercPortrait?.IsInit == true);

    public void SetJoystickOn() => MoveController.SetJoystickOn();

    public void SetJoystickOff() => MoveController.SetJoystickOff();

    public void ForceMoveControllerDragEnd() => MoveController.ForceDragEnd();

    public bool IsDragging() => MoveController.IsDragging;

    /// <summary>
    /// There is one listener at a time; a new one takes the place of the last.
    /// </summary>
    public void RegisterMoveListener(CombatHudMoveController.ICombatHudMoveControllerListener listener) => MoveController.Listener = listener;

    public void RegisterActorSelectListener(CombatHudActorSelectController.ICombatHudActorSelectControllerListener listener) =>
        ActorSelectController.Listener = listener;

    /// <summary>
    /// Does nothing if the object is missing or has no clip player.
    /// </summary>
    private static void Play(SceneObject? target, string clip) => target?.Get<ClipPlayer>()?.Play(clip);

    private void Pose(string clip, bool shown)
    {
        var player = Get<ClipPlayer>();
        // A clip still running would move the HUD on from the sampled pose.
        player?.Stop();
        player.SampleAtTime(clip, 0);
        SetBlocksPointers(shown);
    }
}
