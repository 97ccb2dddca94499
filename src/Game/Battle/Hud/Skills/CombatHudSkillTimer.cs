/*
 * Presents a skill with an intro clip and takes it away with an outro, whose end calls Init to
 * hide the object.
 */
using Brask.Client.Gamedata;
using Brask.Pellam;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A banner that presents a skill.</summary>
public sealed class CombatHudSkillTimer : Component
{
    private const string ANIM_STATE_INTRO = "HUDSkillTimerIntro";
    private const string ANIM_STATE_OUTRO = "HUDSkillTimerOutro";
    private const string ANIM_STATE_FLASH = "HUDSkillTimerFlash";

    public SkillInfoWidget SkillWidget = null!;
    public ClipPlayer? StateAnimation;

    public void Init() => Object.Active = false;

    /// <param name="limit">The seconds after which it closes; 0 keeps it open.</param>
    public void StartTimer(SimSkillData skillData, EvolutionData? evoData, int skillIndex, float limit)
    {
        Object.Active = true;
        // Stops what an earlier call left running, so that an old outro can't hide the new skill.
        StopAllSteps();
        if (StateAnimation?.IsPlaying(ANIM_STATE_INTRO) == false)
            StateAnimation.Play(ANIM_STATE_INTRO);
        SkillWidget.Init(new() { SkillData = skillData, EvoData = evoData, Slot = skillIndex });
        // Under an inactive parent the banner is switched off again, or it would turn up when the
        // parent is shown.
        if (!Object.ActiveInTree)
            Init();
        else if (limit > 0)
            Later(limit, FinishTimer);
    }

    public void FinishTimer()
    {
        // A hidden banner, or one that is already closing, is left alone so that the outro doesn't
        // start over.
        if (Object.ActiveInTree && StateAnimation?.IsPlaying(ANIM_STATE_OUTRO) != true)
            Run(StateAnimation.PlayWithCallback(ANIM_STATE_OUTRO, Init));
    }

    public void PlayIdle() => StateAnimation?.Play(ANIM_STATE_FLASH);
}
