using Engine;

namespace Brask.Pellam.DynamicAI;

public static class AIUtility
{
    /// <summary>The components of that type on all templates in a folder of the installed resources.</summary>
    public static List<T> Load<T>(string path) where T : Component =>
        [.. Assets.LoadAll<SceneObject>(path).Select(template => template.Get<T>()).OfType<T>()];
}
