/*
 * Shows a pip through one fill clip: ToggleBar freezes it at its start or end, and PlayFill runs
 * it.
 */
using Brask.Pellam;
using Engine;

namespace Quann.UI;

/// <summary>One pip of a progress row.</summary>
public sealed class ProgressPipController : Component
{
    private const string FILL_CLIP = "ProgressPipFill";

    [Stored] private ClipPlayer? _FillAnim = null;

    /// <summary>Shows the pip full or empty, without animation.</summary>
    public void ToggleBar(bool on)
    {
        // The clip's length is looked up only for a full pip, where First throws if the player
        // lacks the clip.
        if (FindPlayer() is { } player)
            player.Pose(FILL_CLIP, on ? player.Clips.First(clip => clip.Name == FILL_CLIP).Length : 0);
    }

    public void PlayFill(Action? onComplete) => FindPlayer()?.Play(FILL_CLIP, _ => onComplete?.Invoke());

    private ClipPlayer? FindPlayer()
    {
        if (_FillAnim == null)
            LogManager.LogError("Fill anim component is null.");
        return _FillAnim;
    }
}
