using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>The player's castle as the server has stored it, and the requests that change it.</summary>
public interface ICastleManager
{
    /// <summary>Empty until the sign-in has filled it.</summary>
    Castle Castle { get; }

    /// <summary>The default name while the player hasn't given one.</summary>
    string CastleName { get; }

    /// <returns>The rooms by phase and by their order in the phase.</returns>
    Dictionary<string, Dictionary<int, CastleSectionData>> GetOrderedSectionMap();

    /// <returns>The rooms from the gate to the keep.</returns>
    List<CastleSectionData> GetOrderedSectionList();

    /// <summary>Unsaved edits don't count.</summary>
    bool IsMercenaryInCastleParty(string mercenaryId);

    void BuyTalentSlot(int slot, Action<ResponseError?, Castle?>? callback);

    /// <summary>Takes a castle from the server. Unsaved edits stay, and are applied to it.</summary>
    void UpdateCastle(Castle? castle);

    void LevelUpTalent(string talentId, Action<ResponseError?, Castle?>? callback);

    void UnlockTalent(string talentId, Action<ResponseError?, Castle?>? callback);

    void SaveCastle(Castle castle, Action<ResponseError?, Castle?>? callback);

    /// <summary>The caller hands the result to <see cref="UpdateCastle"/>.</summary>
    Task<Castle?> NameCastle(string newName);

    void GetCastle(Action<ResponseError?, Castle?>? onCastleReceived);

    /// <summary>Badges what the player can buy. Needed when he may buy more, though the castle is the same.</summary>
    void CheckNotifications();
}
