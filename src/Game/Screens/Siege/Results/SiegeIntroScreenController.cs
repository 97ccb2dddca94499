using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Presents the opponent before a siege. It closes when its animation has ended.</summary>
public sealed class SiegeIntroScreenController : SarvikWindowController
{
    [Stored] private ClipPlayer? Anim = null;
    [Stored] private PlayerInfoWidget? PlayerInfoWidget = null;
    [Stored] private GuildInfoWidget? GuildInfoWidget = null;

    private bool finished;

    /// <param name="siege">Null presents the player himself.</param>
    public void Init(Siege? siege)
    {
        var shown = siege?.OpponentInfo ?? UserInfo.GetLocalUserInfo();
        PlayerInfoWidget?.Init(shown, showOnline: false);
        GuildInfoWidget?.Init(shown);
        Run(FinishWithAnimation());
    }

    public bool IsFinished() => finished;

    private IEnumerator<Wait> FinishWithAnimation()
    {
        while (Anim?.IsPlaying() == true)
            yield return Wait.Frame;
        finished = true;
        Close();
    }
}
