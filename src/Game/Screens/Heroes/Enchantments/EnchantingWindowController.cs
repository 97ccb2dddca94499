using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The base of the popups in which a scroll works on a weapon, which is shown as an animation over the popup.</summary>
public abstract class EnchantingWindowController : SarvikWindowController
{
    [Stored] private GenericWaitAnimationController? _WaitWidget = null;

    /// <summary>The scroll's icon in the animation.</summary>
    [Stored] private Image? _UseScrollImage = null;

    /// <summary>Blocks input until the animation has ended.</summary>
    protected void PlayEnchanting(string scrollId, Action onComplete)
    {
        UISounds.Play("ui_enchant");
        if (Gamedata.Items.FindByPK(scrollId) is { } item)
            _UseScrollImage?.Sprite = UIPrefabsManager.LoadSprite(item.GetIcon(fullPath: true));
        var block = WindowsManager.HoldLoading(LoadingViewType.INVISIBLE);
        _WaitWidget.SafeSetActive(true);
        if (_WaitWidget != null)
            _WaitWidget.PlayAnimationSequence(Finish);
        else
            Finish();

        void Finish()
        {
            block.Dispose();
            if (Destroyed)
                return;
            _WaitWidget.SafeSetActive(false);
            onComplete();
        }
    }
}
