using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>The player's run in the pit of despair.</summary>
public sealed class PODManager
{
    public UserPitOfDespair? GetUserPOD() => null;

    public void GetActivePOD(Action? callback) => callback?.Invoke();
}
