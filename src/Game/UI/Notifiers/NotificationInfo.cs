using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A notification that waits for its turn.</summary>
public sealed class NotificationInfo
{
    public List<GameModeManager.GameModeType> ModesToShow = [];

    /// <summary>The template of its panel.</summary>
    public string Prefab = "";
    public BaseNotifier.BaseConfig Config = new();

    /// <summary>The panel, while it is shown.</summary>
    public SceneObject? _NotifierObj;
}
