using System.Numerics;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Opens the tooltip of a currency or energy counter. The tooltip's button leads to a feature.</summary>
public sealed class TopBarTooltipConfig : TopBarTooltipSource
{
    public SarvikFeatureNavigation.Feature ButtonFeature;
    public string? ButtonTab;

    /// <summary>False for a counter in the hub's world. Its tooltip is moved by the two offsets, in parts of the counter's size.</summary>
    public bool IsInMainCanvas = true;
    public float XOffset = 0.15f;
    public float YOffSet = 0.5f;

    public UserStatWidget.Stat StatType { get; private set; }

    public IUserStatProvider? StatsProvider { get; private set; }

    public void Init(UserStatWidget.Stat stat, IUserStatProvider? statsProvider) => (StatType, StatsProvider) = (stat, statsProvider);

    [Handler]
    public void OnClickTopBar() => OpenTooltip(Const.TOP_BAR_TOOLTIP_PREFAB, GetTarget());

    private Vector3 GetTarget()
    {
        if (IsInMainCanvas || HubMode.RenderCamera is not { } camera)
            return Transform.WorldPosition;
        var point = Transform.PointToWorld(new(-XOffset * Rect.Size.X, -YOffSet * Rect.Size.Y, 0));
        return WindowsManager.UIScreenToWorldPoint(camera.WorldToScreen(point));
    }
}
