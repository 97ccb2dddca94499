/*
 * Wraps the popup in a window of its own: Init sets up the info button, loads the popup's prefab
 * in the background, stretches it over PopupContainer and hands it the Config.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows the tower's popup as a screen, which leads back to the hub.</summary>
public sealed class PitOfDespairPopupWindowController : SarvikWindowController
{
    [Stored] private UIRect? PopupContainer = null;

    protected override bool BackLeadsToHub => true;

    public void Init(PitOfDespairPopupController.Config config)
    {
        _topBar.Live()?.GetWidgetInstance<TopBarInfoButton>(OverlayWidgetConfig.WidgetType.InfoButton)?.Init(PitOfDespairWindowController.OpenPodInfo);
        UIPrefabsManager.LoadAsync<PitOfDespairPopupController>(Const.POD_POPUP_PREFAB, instantiate: true, popup =>
        {
            // The window may be gone before loading ends; the popup that was just created would
            // then stay behind without an owner.
            if (Destroyed)
            {
                popup?.Object.Destroy();
                return;
            }
            UIUtility.ExpandToParent(PopupContainer, popup?.Object.Rect);
            popup?.Init(config);
        });
    }
}
