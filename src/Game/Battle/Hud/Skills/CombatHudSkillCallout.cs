/*
 * Plays one skill name callout as a timed sequence. Init fills the widget and measures its height,
 * which AdjustLocation needs, and ShowCallout then starts the sequence. While Active is set,
 * AdjustLocation can push the callout up by one height.
 */
using System.Numerics;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows a skill's name for a moment, and moves up to make room for a newer one.</summary>
public sealed class CombatHudSkillCallout : Component
{
    private const string ANIM_STATE_INTRO = "HUDSkillNameIntro";
    private const string ANIM_STATE_OUTRO = "HUDSkillNameOutro";
    private const int AdjustFrames = 16;

    public ClipPlayer? StateAnimation;
    public SkillInfoWidget? SkillWidget;
    public UIRect? RectHeightRef;

    public bool Active { get; private set; }
    public float Height { get; private set; }

    public void Init(SimSkillData skillData)
    {
        SkillWidget?.Init(new() { SkillData = skillData });
        StateAnimation?.Play(ANIM_STATE_OUTRO);
        Height = (RectHeightRef ?? Rect).Size.Y;
    }

    public void ShowCallout(Action? callback)
    {
        Active = true;
        Object.SiblingIndex = 0;
        Run(PlaybackCallout(callback));
    }

    /// <summary>
    /// Moves up by Height in AdjustFrames equal steps: a height of 48 gives 3 units in each of 16
    /// frames.
    /// </summary>
    public void AdjustLocation()
    {
        if (Active)
            Run(PlaybackAdjustLocation(), nameof(PlaybackAdjustLocation));
    }

    private IEnumerator<Wait> PlaybackCallout(Action? callback)
    {
        Transform.LocalPosition = Vector3.Zero;
        StateAnimation?.Play(ANIM_STATE_INTRO);
        yield return Wait.Seconds(2);
        StateAnimation?.Play(ANIM_STATE_OUTRO);
        yield return Wait.Seconds(1);
        // A move still under way must stop before the position is reset, or it would shift the
        // callout again. The callback comes last, so it finds the callout inactive and back at its
        // start.
        StopSteps(nameof(PlaybackAdjustLocation));
        Active = false;
        Transform.LocalPosition = Vector3.Zero;
        callback?.Invoke();
    }

    private IEnumerator<Wait> PlaybackAdjustLocation()
    {
        for (int i = 0; i < AdjustFrames; i++)
        {
            Transform.LocalPosition += Vector3.UnitY * (Height / AdjustFrames);
            yield return Wait.Frame;
        }
    }
}
