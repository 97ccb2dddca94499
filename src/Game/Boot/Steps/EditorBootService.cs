using Engine;

namespace Brask;

/// <summary>The platform step of developer tools. It has nothing to prepare.</summary>
public sealed class EditorBootService : IPlatformBootService
{
    public IEnumerator<Wait> Launch(SceneObject manager)
    {
        yield break;
    }
}
