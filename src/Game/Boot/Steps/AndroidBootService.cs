using Engine;

namespace Brask;

/// <summary>The platform step of the game. It has nothing to prepare.</summary>
public sealed class AndroidBootService : IPlatformBootService
{
    public IEnumerator<Wait> Launch(SceneObject manager)
    {
        yield break;
    }
}
