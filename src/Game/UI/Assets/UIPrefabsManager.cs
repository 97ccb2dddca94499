using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Loads the templates of screens, cells and widgets by their paths.</summary>
public static class UIPrefabsManager
{
    private const string UI_BUNDLE = "ui_bundle/";

    /// <param name="absolutePath">The path names its bundle already.</param>
    /// <param name="instantiate">Gives a copy in the scene, else the template itself.</param>
    /// <param name="resourceLoad">From what is installed with the program.</param>
    /// <param name="permanentLoad">Stays in memory when the game mode changes.</param>
    public static SceneObject? Load(string path, bool absolutePath, bool instantiate, bool resourceLoad, bool permanentLoad)
    {
        string id = absolutePath || resourceLoad ? path : UI_BUNDLE + path;
        var template = resourceLoad
            ? Engine.Assets.Load<SceneObject>(path)
            : ServiceLocator.Get<ITemplateSource>()?.LoadTemplate(id + AssetId.TemplateExtension);
        if (template == null)
        {
            LogManager.LogError("Unable to load prefab: " + path, LogChannel.UI);
            return null;
        }
        return instantiate ? template.Copy() : template;
    }
}
