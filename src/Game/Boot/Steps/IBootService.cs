using Engine;

namespace Brask;

/// <summary>One step of the boot chain.</summary>
public interface IBootService
{
    /// <param name="manager">The boot object, to which the step adds its components.</param>
    IEnumerator<Wait> Launch(SceneObject manager);
}
