using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>The player's castle.</summary>
public sealed class CastleManager : ICastleManager
{
    public string CastleName => "";

    public void UpdateCastle(Castle castle)
    {
    }
}
