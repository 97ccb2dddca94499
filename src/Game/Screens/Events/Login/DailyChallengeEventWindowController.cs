namespace Brask.Sarvik.UI;

/// <summary>A limited-time login streak.</summary>
public sealed class DailyChallengeEventWindowController : SarvikWindowController
{
    public void Init(string eventId, Action<WindowController>? onClose, bool disableTopbarButtons) { }
}
