using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.Video;

/// <summary>Shows a skip button after a tap, and hides it again.</summary>
/// <param name="seconds">Counted from the first tap: further ones don't prolong it.</param>
public sealed class SkipButtonTimer(OpacityGroup button, float seconds)
{
    private bool _showingSkipButton;
    private float _showSkipTime;

    public void Show() => _showingSkipButton = true;

    /// <summary>To be called in each frame.</summary>
    public void Update()
    {
        if (!_showingSkipButton)
            return;
        if (_showSkipTime >= seconds)
        {
            (_showingSkipButton, _showSkipTime) = (false, 0);
            button.SetShown(false);
            return;
        }
        button.SetShown(true);
        _showSkipTime += Clock.Delta;
    }
}
