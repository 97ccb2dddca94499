/*
 * Serves as a base class that builds nothing itself: OnProcessFilter logs an error and returns
 * null, so a working filter must override it.
 */
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik;

/// <summary>Builds what a <see cref="CharacterPipelineComponent"/> attaches.</summary>
public class CharacterPipelinePrefabFilter : Component
{
    public virtual void RenderGUI() { }

    public virtual SceneObject? OnProcessFilter(SceneObject targetObject, CharacterPipelineAsset pipelineInfo)
    {
        LogManager.LogError("CharacterPipelinePrefabProxy - no implementation");
        return null;
    }
}
