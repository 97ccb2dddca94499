/*
 * Stores a clip's settings and gives each behaviour a clone of Template.
 */
using Engine;

namespace Brask;

public sealed class RenderGlobalsTimelineClip : ClipContent
{
    public RenderGlobalsTimelineBehaviour Template = new();

    protected override ClipBehaviour MakeBehaviour(SceneObject owner) => Template.Clone();
}
