/*
 * Keeps the previewed director and, when destroyed, cleans up the executor's handlers before
 * destroying the executor, while Instance can still find it.
 */
using Engine;

namespace Brask.Pellam.ExecutorSystem;

/// <summary>Removes the managers that previewing a timeline has created.</summary>
public sealed class ExecutorPlayableDirectorPreview : Component
{
    public Director? director;

    public void SetDirector(Director previewed) => director = previewed;

    protected override void OnDestroy()
    {
        FXManager.Existing?.Object.Destroy();
        AssetManager.Instance?.Object.Destroy();
        Executor.Instance?.CleanUp();
        Executor.Instance?.Object.Destroy();
    }
}
