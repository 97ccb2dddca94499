using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>The player's castle.</summary>
public interface ICastleManager
{
    /// <summary>The default name while the player hasn't given one.</summary>
    string CastleName { get; }

    void UpdateCastle(Castle castle);

    bool IsMercenaryInCastleParty(string mercenaryId);

    void GetCastle(Action<Castle?>? onCastleReceived);
}
