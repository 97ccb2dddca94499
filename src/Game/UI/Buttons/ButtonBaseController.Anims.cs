/*
 * Plays the clips of the object's ClipPlayer by position: FindClips stores their names, and
 * PlayAnim looks them up by index. Until FindClips has found a player, PlayAnim does nothing.
 */
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

// Optional custom clips, in the order of AnimIndex.
public partial class ButtonBaseController
{
    public enum AnimIndex
    {
        IDLE = 0,
        DOWN = 1,
        UP = 2,
        DISABLED = 3,
        GLOW = 4,
    }

    /// <summary>A press waits until the clip that plays has ended.</summary>
    public bool Transitions;

    private readonly List<string> _animClips = [];
    private ClipPlayer? _anim;

    public void PlayAnim(AnimIndex index)
    {
        if (_anim.Live() is not { } player)
            return;
        // With three clips, UP (2) still plays, but DISABLED (3) only logs an error.
        if ((int)index >= _animClips.Count)
            LogManager.LogError("Animation index not set up: " + index, LogChannel.UI);
        else if (Transitions && index is AnimIndex.DOWN or AnimIndex.UP or AnimIndex.DISABLED)
            player.Queue(_animClips[(int)index]);
        else
            player.Play(_animClips[(int)index]);
    }

    private void FindClips()
    {
        _anim = Get<ClipPlayer>();
        // Without this, a second call would append the names again.
        _animClips.Clear();
        _animClips.AddRange((_anim?.Clips ?? []).Select(clip => clip.Name));
    }
}
