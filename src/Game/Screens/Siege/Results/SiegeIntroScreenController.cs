using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>Presents the opponent before a siege.</summary>
public sealed class SiegeIntroScreenController : WindowController
{
    public void Init(Siege? siege) => Close();

    public bool IsFinished() => IsClosing;
}
