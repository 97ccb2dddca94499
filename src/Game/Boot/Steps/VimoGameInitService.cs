using Brask.Client;
using Brask.Sarvik;
using Engine;

namespace Brask;

public sealed class VimoGameInitService : IGameInitService
{
    public IEnumerator<Wait> Launch(SceneObject manager)
    {
        // After a restart the old windows are still fading out, and would look for the player in the new managers.
        yield return Wait.Until(() => GameModeManager.Instance?.GameModeObject?.Get<GameMode>() is null or TransitionMode);
        GameServices.RegisterAll(manager);
        CrashReporter.SetKey("Build Server", ClientManager.GetURI());
    }
}
