using Brask.Client;
using Brask.Sarvik;
using Engine;

namespace Brask;

public sealed class VimoGameInitService : IGameInitService
{
    public IEnumerator<Wait> Launch(SceneObject manager)
    {
        GameServices.RegisterAll(manager);
        CrashReporter.SetKey("Build Server", ClientManager.GetURI());
        yield break;
    }
}
