using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.News;

/// <summary>The news window. Its feed fills itself when the manager reports the answer.</summary>
public sealed class NewsPopupController : SarvikWindowController
{
    [SampleScreen(Player = "Veteran")]
    public static void News() => WindowsManager.Open(Const.NEWS_POPUP_PREFAB, UILayer.POPUP);

    public override void OnOpen()
    {
        base.OnOpen();
        LoadNews();
    }

    /// <summary>Midnight brings others.</summary>
    [Handler]
    public void LoadNews() => ServiceLocator.Require<GiftsNewsManager>().GetNewsFromServer(error =>
    {
        // The news that are known already are better than an endless wait.
        if (error != null && !Destroyed)
            GetInChildren<NewsFeedController>()?.GetNews();
    });
}
