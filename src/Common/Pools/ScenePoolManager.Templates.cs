/*
 * Loads a template by path and puts copies of it into a pool's idle queue. Init and Take stop when
 * LoadPoolTemplate gives null, so copies are made only of templates that have an IPoolObject
 * component.
 */
using Brask.Pellam.Services;
using Engine;

namespace Brask.Pellam;

// Fills the pools with copies of their templates.
public sealed partial class ScenePoolManager
{
    private static SceneObject? LoadPoolTemplate(string templatePath)
    {
        if (ServiceLocator.Get<ITemplateSource>()?.LoadTemplate(templatePath + AssetId.TemplateExtension) is not { } template)
        {
            LogManager.LogError("Unable to load prefab: " + templatePath);
            return null;
        }
        if (template.Get<IPoolObject>() == null)
        {
            LogManager.LogError("Missing IPoolObject component in prefab: " + templatePath);
            return null;
        }
        return template;
    }

    private static void InstantiateTemplateToPool(string templatePath, SceneObject template, PoolConfig pool)
    {
        var poolObject = template.Copy(pool.Transform.Object).Get<IPoolObject>()!;
        // Release looks up the pool by this path, so it must be set before the copy is handed out.
        poolObject.TemplatePath = templatePath;
        pool.Queue.TryAdd(poolObject);
    }
}
