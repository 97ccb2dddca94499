using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The choice between the two ways to fight other players.</summary>
public sealed class PvpSelectScreenController : SarvikWindowController
{
    [Handler]
    public void OnClickSiege() => WindowsManager.Open(Const.SIEGE_SCREEN_PREFAB, UILayer.POPUP);

    [Handler]
    public void OnClickColiseum() => SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.Coliseum);
}
