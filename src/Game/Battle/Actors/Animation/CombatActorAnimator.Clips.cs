using Engine;

namespace Brask.Gameplay.Combat;

// The character's own clips in the shared controller.
public sealed partial class CombatActorAnimator
{
    private const string DeathClip = "an_chr_death";
    private const float MinStrideRate = 0.5f;
    private const float MaxStrideRate = 2;

    /// <summary>World units per second that the run clip covers at normal speed; 0 if the character has none.</summary>
    private float strideSpeed;

    /// <summary>Seconds of the clip that <see cref="PlayDeath"/> chose last.</summary>
    public float DeathClipLength { get; private set; }

    public static Controller? GetBaseAnimationController(Controller? controller) => (controller as ControllerOverride)?.Base ?? controller;

    public void PlayDeath(int deathInt)
    {
        if (Valid is not { } animator)
            return;
        DeathClipLength = animator.Controller?.Find(deathInt == 0 ? DeathClip : $"{DeathClip} {deathInt}")?.Length ?? DeathClipLength;
        animator.SetInt("death_anim", deathInt);
        animator.SetBool(anim_Dead, true);
    }

    public float GetDeathAnimLength() => (Animator?.Controller as ControllerOverride)?.Find(DeathClip)?.Length ?? 0;

    public void ReplaceClip(Clip? clip, string originalClipName)
    {
        if (clip != null && Animator?.Controller is { } controller && controller.Find(originalClipName) != clip)
            Animator.Controller = controller.Replace(originalClipName, clip);
    }

    /// <summary>Paces the run clip to the speed over the ground, in world units per second, so that the feet do not slide.</summary>
    public void MatchStride(float groundSpeed)
    {
        if (groundSpeed > 0 && strideSpeed > 0 && Valid is { } animator && Actor is { ProgramSpeed: > 0 })
            animator.SetFloat(anim_MoveSpeed, Math.Clamp(groundSpeed / (strideSpeed * Actor.ProgramSpeed), MinStrideRate, MaxStrideRate));
    }

    private void ReadClips()
    {
        StateClipPairList.Clear();
        if (Animator?.Controller is ControllerOverride fitted)
        {
            foreach (var (original, replacement) in fitted.Replacements)
                if (replacement != null)
                    StateClipPairList.TryAdd(original.Name, replacement);
        }
        else
        {
            foreach (var clip in Animator?.Controller?.Clips ?? [])
                StateClipPairList.TryAdd(clip.Name, clip);
        }

        float size = (GetInChildren<Model>()?.Figure?.Scale ?? 1) * Transform.LocalScale.Z;
        strideSpeed = (StateClipPairList.GetValueOrDefault("an_chr_move")?.GroundSpeed ?? 0) * size;
    }
}
