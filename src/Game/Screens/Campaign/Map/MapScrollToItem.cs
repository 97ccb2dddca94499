using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Brings its place on the map into view.</summary>
public sealed class MapScrollToItem : Component
{
    private MapScrollController? _scrollController;

    public void Scroll() => _scrollController.Live()?.ScrollTo(Rect);

    protected override void OnCreate() => _scrollController = GetInParents<MapScrollController>();
}
