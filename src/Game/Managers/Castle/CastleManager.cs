using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>The player's castle.</summary>
public sealed class CastleManager : ICastleManager
{
    public string CastleName => "";

    public void UpdateCastle(Castle castle)
    {
    }

    public bool IsMercenaryInCastleParty(string mercenaryId) => false;

    public void GetCastle(Action<Castle?>? onCastleReceived) => onCastleReceived?.Invoke(null);
}
