/*
 * Shows a health bar and, while the hero rests, a countdown layer, in two containers of its own.
 * Init stores the hero and the status source, loads each prefab the first time it is needed and
 * ends in Refresh, which asks the source anew on each call. SetHealth changes just the bar, until
 * the next Refresh sets it from the status again.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A hero's health and rest in the tower or arena, for places without a card.</summary>
public sealed class CharacterHealingWidget : UIComponentBase
{
    [Stored] private SceneObject HealingLayerContainer = null!;
    [Stored] private SceneObject HealthbarContainer = null!;
    private SceneObject? _HealingLayer;
    private TimerWidgetController? _TimerWidget;
    private ProgressWidgetsController? _HealthBarController;
    private IMercenaryStatusProvider? MercenaryStatusProvider;
    private UserMercenary? UserMercenary;

    public bool IsReady { get; private set; }

    public void Init(IMercenaryStatusProvider? statusProvider, UserMercenary userMercenary)
    {
        IsReady = false;
        // Without a source the former hero and whatever is on display stay as they are, and
        // IsReady stays false.
        if (statusProvider == null)
            return;
        (MercenaryStatusProvider, UserMercenary) = (statusProvider, userMercenary);
        if (_HealingLayer == null && (_HealingLayer = UIPrefabsManager.Load(Const.CHARACTER_HEALING_LAYER_PREFAB)) != null)
        {
            UIUtility.ExpandToParent(HealingLayerContainer.Transform, _HealingLayer.Rect);
            _TimerWidget = _HealingLayer.GetInChildren<TimerWidgetController>(inactive: true);
        }

        if (_HealthBarController == null && UIPrefabsManager.Load(Const.CHARACTER_HEALTHBAR_PREFAB) is { } bar)
        {
            bar.SetParent(HealthbarContainer);
            _HealthBarController = bar.GetInChildren<ProgressWidgetsController>(inactive: true);
        }

        Refresh();
        IsReady = true;
    }

    public void Refresh()
    {
        var now = ServiceLocator.Require<ITimeProvider>().GetUTCDateTime();
        var status = MercenaryStatusProvider?.GetMercenaryStatus(UserMercenary?.ID ?? "");
        // A hero without a status counts as unhurt. Hp is in percent: 45 fills the bar to 0.45.
        SetHealth(status == null ? 1 : status.Hp / 100f);
        _HealingLayer.SafeSetActive(status?.IsResting(now) == true);
        if (status?.IsResting(now) == true)
            _TimerWidget?.Init(status.TimeToFullRecovery(now), null, Const.INLINE_ICON_TIME + "{0}");
    }

    public void SetHealth(float health) => _HealthBarController?.Set(health, "");
}
