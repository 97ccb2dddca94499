/*
 * Skips a clip by playing it at speed 5 instead of jumping to its end. Skip speeds up the current
 * state and starts a coroutine, which restores speed 1 once that state is no longer the current
 * one.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Hurries its animation to the end when it is skipped.</summary>
public sealed class SkippableAnimation : Component, ISkippable
{
    private const float FAST = 5;

    private ClipPlayer? _animation;

    public string SkipId => Object.Name;

    public bool IsPlaying() => _animation.Live()?.IsPlaying() == true;

    public void Skip()
    {
        // A state that is already fast is left alone, so repeated skips don't start a second
        // coroutine for it.
        if (_animation.Live()?.Current is not { } state || state.Speed == FAST)
            return;
        state.Speed = FAST;
        Run(SlowDownAfter(state));
    }

    protected override void OnCreate() => _animation = Get<ClipPlayer>();

    private IEnumerator<Wait> SlowDownAfter(ClipState state)
    {
        try
        {
            while (_animation.Live()?.Current == state)
                yield return Wait.Frame;
        }
        finally
        {
            state.Speed = 1;
        }
    }
}
