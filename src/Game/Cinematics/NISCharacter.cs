using System.Numerics;
using Brask.Pellam.Timeline;
using Engine;

namespace Brask.Gameplay.Combat.NIS;

/// <summary>
/// A placeholder that an animation track is authored against. While the cinematic plays, a character of the battle stands
/// in its place and plays the track with its own clips.
/// </summary>
public sealed partial class NISCharacter : Component, ITimelineBindingFixable
{
    public enum AnimationType
    {
        Idle = 0,
        Move = 1,
        VictoryIdle = 2,
    }

    private const float EaseOutSeconds = 0.5f;

    public bool disabled;
    public AnimationType animationAfterFinish;

    /// <summary>Afterwards the character is destroyed, or returned to its pool.</summary>
    public bool destroyAfter;

    /// <summary>Afterwards the character stays where the cinematic left it.</summary>
    public bool keepFixupAfter;

    /// <summary>With <see cref="keepFixupAfter"/>, it still gets its parent back.</summary>
    public bool resetToOriginalParentAfter;

    public bool keepOriginalAnimations;

    /// <summary>Each clip of the track lasts as long as the character's own version of it.</summary>
    public bool adjustClipLength;

    /// <summary>Overrides <see cref="adjustClipLength"/>, which the battle may set.</summary>
    public bool keepClipLength;

    public bool EaseOut;

    private SceneObject? origParent;
    private Vector3 origScale;
    private float lastClipLength, lastClipStart;
    private bool hasMutedTrack;

    /// <summary>Is called with the character once it stands in place.</summary>
    public Action<SceneObject>? OnFixup { get; set; }

    public SceneObject? characterInstance { get => field.Live(); private set; }

    public bool IsFixedUp => characterInstance != null;

    public bool ShouldAdjustClipLength => adjustClipLength && !keepClipLength;

    /// <summary>The character's own version of a cue's clip. Null leaves the choice to the sequence.</summary>
    public static Clip? GetAnimationClip(Animator animator, ClipCue cue, SequenceClip clip)
    {
        foreach (var (original, replacement) in (animator.Controller as ControllerOverride)?.Replacements ?? [])
            if (original.Name == clip.Name || original.Name == cue.Play)
                return replacement;
        return cue.Clip;
    }

    public static int GetAnimationClipHash(AnimationType type) =>
        type == AnimationType.Move ? CombatActorAnimator.anim_Move : CombatActorAnimator.anim_Idle;

    public void Fixup(Director director, SequenceTrack track)
    {
        if (track.Muted && !hasMutedTrack)
            return;
        characterInstance = disabled ? null : GetCharacter();

        // An empty placeholder has none of the track's clips, as with a party of two.
        track.Muted = hasMutedTrack = !IsFixedUp;
        if (characterInstance is not { } character)
            return;
        FixupModel(character);
        director.SetBinding(track, character);
        if (!keepOriginalAnimations)
            FixupAnimations(character, track);
        OnFixup?.Invoke(character);
    }

    public void RevertFixup(Director director, SequenceTrack track, bool replay)
    {
        if (characterInstance is not { } character)
            return;
        director.SetBinding(track, null);
        character.Get<CombatActor>()?.OnLeaveNis();
        if (keepFixupAfter)
        {
            if (resetToOriginalParentAfter)
                RestoreToOriginalParent();
        }
        else if (destroyAfter)
        {
            Dismiss(character);
        }
        else
        {
            RestoreToOriginalParent();
            ReturnToBattle(character, director.Time);
        }
    }

    public void RestoreToOriginalParent()
    {
        characterInstance?.SetParent(origParent.Live(), keepWorld: true);
        characterInstance?.Transform.LocalScale = origScale;
    }

    private void FixupModel(SceneObject character)
    {
        (origParent, origScale) = (character.Parent, character.Transform.LocalScale);
        character.Active = true;
        character.SetParent(Object, keepWorld: false);
        var transform = character.Transform;
        transform.LocalPosition = Vector3.Zero;
        transform.LocalRotation = Quaternion.Identity;
        transform.LocalScale = Vector3.One;
    }

    private void FixupAnimations(SceneObject character, SequenceTrack track)
    {
        foreach (var clip in track.Clips)
        {
            if (clip.Content is not ClipCue cue || character.Get<Animator>() is not { } animator || GetAnimationClip(animator, cue, clip) is not { } own)
                continue;
            cue.Clip = own;
            if (ShouldAdjustClipLength)
                clip.Duration = own.Length;
            if (EaseOut)
                clip.EaseOut = EaseOutSeconds;
            (lastClipLength, lastClipStart) = (own.Length, clip.Start);
        }
        if (character.Get<CombatActorAnimator>() is not { } control)
            return;
        control.SetIdle(animationAfterFinish == AnimationType.VictoryIdle ? CombatActorAnimator.IdleType.Victory : CombatActorAnimator.IdleType.Default);
        control.PlayState(GetAnimationClipHash(animationAfterFinish));
    }

    private void ReturnToBattle(SceneObject character, float time)
    {
        if (character.Get<CombatActor>() is not { } actor)
            return;
        actor.SetAgentOrientation(EngineSimMathUtils.ToFIntVector2(character.Transform.Forward), instant: true);
        actor.SetPosition(actor.AgentPosVector3);
        // The walk or idle goes on in the phase in which the cinematic left it.
        if (!keepOriginalAnimations && lastClipLength > 0)
            actor.AnimControl?.Animator?.CrossFade(GetAnimationClipHash(animationAfterFinish), seconds: 0, offset: (time - lastClipStart) % lastClipLength);
        if (animationAfterFinish == AnimationType.Move)
            actor.AnimControl?.SetMoving(true);
    }
}
