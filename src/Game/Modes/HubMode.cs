using Engine;

namespace Brask.Sarvik;

/// <summary>The valley from which the player reaches every feature.</summary>
public partial class HubMode
{
    public static PanCamController? WorldPanCam => null;

    public static Camera? RenderCamera => null;

    public static void ShowHubMode(HubModeConfig config, HubMode? hubModeObject) { }

    public static void ClearWindowInfo() { }
}
