using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>The base class of popups that show one news item.</summary>
public class NewsWindowController : SarvikWindowController
{
    public NewsData? NewsData { get; private set; }

    /// <summary>Called with true before a link takes the player elsewhere.</summary>
    public Action<bool>? OnGoingToFeature { get; private set; }

    protected static GiftsNewsManager? GiftsNewsManager => ServiceLocator.Get<GiftsNewsManager>();

    public virtual void Init(NewsData item, Action<WindowController>? onComplete, Action<bool>? onGoingToFeature)
    {
        Init(onComplete);
        NewsData = item;
        OnGoingToFeature = onGoingToFeature;
    }
}
